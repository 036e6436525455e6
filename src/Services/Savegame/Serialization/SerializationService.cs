using System.Collections;

namespace Vostrel.Services.Serialization;

/// <summary>
/// Brings the states of services back at the start, and writes them down every minute, before each change of scene, and
/// when the program is minimised or closed.
/// </summary>
public sealed partial class SerializationService : Component, IInitializeableService, IUpdating
{
    private const float ShortestFirstWait = 120;

    private List<IGameSerializer> serializers = [];
    private SerializationSettings settings = new();
    private float secondsToNextWrite;
    private bool hasRead;

    public ISaveDataProcessor Processor { get; set; } = null!;

    public bool IsInitialized { get; private set; }

    public float Progress { get; private set; }

    public string InitializeMessage { get; private set; } = "Loading savegame...";

    public int Priority => (int)GameInitializingPriorities.SerializationService;

    // Those that came with the last scene and were not read yet are left out of writes, and hold up nobody else.
    private bool MayWriteByItself => hasRead && settings.AutoSaving;

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    public void OnRegister() => settings = Runtime.Platform.Settings.Read<SerializationSettings>("Serialization");

    public void OnAllRegistered()
    {
        Processor = settings.UseSaveServerProcessor
            ? new SavegameServerDataProcessor(SaveLoad)
            : new StandardSaveDataProcessor(Runtime.Platform.Data);
        serializers = ServiceManager.GetServices<IGameSerializer>();
        SaveLoad.EventBlobsLoaded += () => ReadAgain(isOfAnotherPlayer: false);
        SaveLoad.EventLoadByTokenSuccess += _ => ReadAgain(isOfAnotherPlayer: true);
    }

    public void OnBeforeSceneChanged()
    {
        if (MayWriteByItself)
        {
            SerializeGame();
        }
    }

    /// <summary>The next initialisation pass reads the states of services that are new.</summary>
    public void OnAfterSceneChanged()
    {
        IsInitialized = false;
        serializers = ServiceManager.GetServices<IGameSerializer>();
    }

    public IEnumerator Initialize()
    {
        var unread = serializers.Where(serializer => !serializer.DeSerialized).ToList();
        for (var i = 0; i < unread.Count; i++)
        {
            InitializeMessage = $"Loading savegame - {unread[i].GetType().Name}";
            Deserialize(unread[i]);
            Progress = (float)i / unread.Count;
            yield return null;
        }

        unread.ForEach(serializer => serializer.OnAllDeserialized());
        secondsToNextWrite = Math.Max(ShortestFirstWait, settings.SerializeInterval);
        hasRead = IsInitialized = true;
    }

    void IUpdating.Update()
    {
        if (!MayWriteByItself || settings.SerializeInterval <= 0)
        {
            return;
        }

        secondsToNextWrite -= Clock.Delta;
        if (secondsToNextWrite <= 0)
        {
            secondsToNextWrite += settings.SerializeInterval;
            SerializeGame();
        }
    }

    protected override void Paused(bool paused)
    {
        if (paused && MayWriteByItself)
        {
            SerializeGame();
        }
    }

    protected override void Quitting()
    {
        if (MayWriteByItself)
        {
            SerializeGame();
        }
    }
}
