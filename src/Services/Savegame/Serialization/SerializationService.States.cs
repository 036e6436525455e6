/*
 * Moves states between the services and the Processor. SerializeGame hands over each state that is
 * new and flushes once at the end; Deserialize brings one back, converting it where needed.
 * ReadAgain repeats that for services already read when another savegame is loaded. Two flags on
 * each service steer this: Serialized says there is nothing new to write, DeSerialized that its
 * stored state was looked for. A state that can't be written or read is logged, and the next
 * service has its turn.
 */
using System.Security.Cryptography;
using System.Text;

namespace Vostrel.Services.Serialization;

/// <summary>Writes and reads the state of each service, under a name made of its class and scene.</summary>
public sealed partial class SerializationService
{
    /// <summary>
    /// The scene each service was last seen in, so that its key can still be made when its
    /// component is no longer alive.
    /// </summary>
    private readonly Dictionary<IGameSerializer, string> scenes = [];

    /// <summary>The game's version without its last part.</summary>
    private static string Release => VersionWeight.ReleaseOf(Runtime.Platform.Program.Version);

    public void SerializeGame()
    {
        var names = new List<string>();
        foreach (var serializer in serializers)
        {
            // A service not read yet holds only its starting state, which would replace the stored
            // one.
            if (serializer.Serialized || !serializer.DeSerialized || serializer is IInitializeableService { IsInitialized: false })
            {
                continue;
            }

            try
            {
                Serialize(serializer);
                // Set only after the write: a service that throws keeps false and is tried again
                // next time.
                serializer.Serialized = true;
                names.Add(serializer.GetType().Name);
            }
            catch (Exception exception)
            {
                // The others must not lose their states over it.
                Log.Exception(exception, $"writing the state of {serializer.GetType().Name}");
            }
        }

        // Runs even if no state was new, so that what an earlier flush failed to store gets
        // another try.
        Processor.Flush();
        ServiceLogger.Log(this, $"Serialized all: {string.Join(", ", names)}");
    }

    public void Serialize(IGameSerializer serializer)
    {
        Write(serializer, serializer.Serialize(), isPlayerData: false);
        if (serializer is IPlayerDataGameSerializer profile)
        {
            Write(serializer, profile.SerializePlayerData(), isPlayerData: true);
        }
    }

    /// <summary>A service whose stored state can't be used keeps the one it begins with.</summary>
    public void Deserialize(IGameSerializer serializer)
    {
        Read(serializer, isPlayerData: false, serializer.Deserialize, serializer.ConvertOldJson);
        if (serializer is IPlayerDataGameSerializer profile)
        {
            Read(serializer, isPlayerData: true, profile.DeserializePlayerData, profile.ConvertOldPlayerDataJson);
        }

        // Comes last, because Read takes true to mean that the service holds the state of an
        // earlier savegame. It is set after a failed read too, so the service takes part in writes
        // from then on.
        serializer.DeSerialized = true;
    }

    public bool DeleteSaveGame() => Processor.DeleteAllData();

    /// <param name="typeName">The class of the service, in any case.</param>
    public bool DeleteSaveGame(string typeName) =>
        serializers.Find(known => known.GetType().Name.Equals(typeName, StringComparison.OrdinalIgnoreCase)) is { } serializer
        && Processor.DeleteSaveData(GetKey(serializer, isPlayerData: false));

    /// <summary>Only where states have files of their own.</summary>
    public void SaveTo(string slotName) => (Processor as StandardSaveDataProcessor)?.SaveTo(slotName);

    /// <summary>
    /// Puts back the files only; services keep what they hold until they are read again. False if
    /// states are kept with the savegame.
    /// </summary>
    public bool LoadFrom(string slotName) => Processor is StandardSaveDataProcessor files && files.LoadFrom(slotName);

    /// <summary>
    /// With no salt, class Shop in scene Main gives the hash of "ShopMain", and of
    /// "ShopMainPlayerData" for its second text. Renaming the class or the scene changes the key,
    /// and the stored state is no longer found.
    /// </summary>
    internal string GetKey(IGameSerializer serializer, bool isPlayerData)
    {
        var owner = serializer is Component component ? SceneOf(serializer, component) : "";
        var name = $"{serializer.GetType().Name}{owner}{(isPlayerData ? "PlayerData" : "")}{settings.KeySalt}";
        return Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(name)));
    }

    /// <summary>Another savegame has taken the place of the one so far: what services remember is no longer true.</summary>
    /// <param name="isOfAnotherPlayer">Who must not get what the one before has bought, also where a state can't be read.</param>
    private void ReadAgain(bool isOfAnotherPlayer)
    {
        // Until the first pass of Initialize is through, there is nothing to repeat.
        if (!hasRead)
        {
            return;
        }

        var known = serializers.Where(serializer => serializer.DeSerialized).ToList();
        if (isOfAnotherPlayer)
        {
            // Done before anything is read, because Read leaves a service as it is when the new
            // state fails.
            known.ForEach(serializer => TryDeserialize(serializer.GetType().Name, ISerializer.Nothing, serializer.Deserialize));
        }

        known.ForEach(Deserialize);
        // A round of its own, so that each service finds the others already read.
        known.ForEach(serializer => serializer.OnAllDeserialized());
    }

    private void Write(IGameSerializer serializer, string json, bool isPlayerData) =>
        Processor.WriteSaveData(GetKey(serializer, isPlayerData), new SerializedText(json, Release).ToString(), isPlayerData);

    private void Read(
        IGameSerializer serializer, bool isPlayerData, Action<string> deserialize, Func<string, int, int, string> convert)
    {
        var name = serializer.GetType().Name;
        try
        {
            // An empty text counts as none. On the first read the service then simply keeps the
            // state it started with.
            if (Processor.LoadSaveData(GetKey(serializer, isPlayerData), isPlayerData) is not { Length: > 0 } stored)
            {
                if (serializer.DeSerialized)
                {
                    // It remembers another savegame.
                    deserialize(ISerializer.Nothing);
                }

                return;
            }

            var text = SerializedText.Parse(stored);
            // A text of this release is converted only if reading it fails; one of another release
            // is converted straight away. By default the conversion returns the text unchanged, so
            // it is then read as it stands.
            if (text.Version != Release || !TryDeserialize(name, text.Json, deserialize))
            {
                ServiceLogger.Log(this, $"{name} - converting old savegame...");
                var (major, minor) = text.SplitVersion;
                deserialize(convert(text.Json, major, minor));
            }
        }
        catch (Exception exception)
        {
            // Also reached when the header is missing, the version can't be split or the converted
            // text fails.
            Log.Exception(exception, $"reading the state of {name}");
        }
    }

    /// <summary>
    /// Turns an exception into false, so that Read can go on to the conversion.
    /// </summary>
    private bool TryDeserialize(string name, string json, Action<string> deserialize)
    {
        try
        {
            deserialize(json);
            return true;
        }
        catch (Exception exception)
        {
            ServiceLogger.Log(this, $"{name} - Serialization failed: {exception.Message}", ServiceLogger.LogTypes.Warning);
            return false;
        }
    }

    private string SceneOf(IGameSerializer serializer, Component component)
    {
        if (component.IsAlive && component.Node.Scene is { } scene)
        {
            if (scenes.TryGetValue(serializer, out var known) && known != scene.Name)
            {
                ServiceLogger.LogFormatedWarning(this, "Found service {0} in scenes: {1} and {2}", serializer, known, scene.Name);
            }

            // The newest scene wins, and the key changes with it.
            scenes[serializer] = scene.Name;
        }

        return scenes.TryGetValue(serializer, out var name)
            ? name
            : throw new InvalidOperationException($"Failed to find scene for serializer: {serializer}");
    }
}
