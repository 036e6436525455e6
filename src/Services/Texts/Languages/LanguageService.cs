/*
 * Narrows the set of languages to those that each ILanguageConstraint accepts, then works out
 * which one to use. Initialize runs as a coroutine: it asks the constraints, waits for their
 * answers, reads the saved choice, drops it if it isn't supported, and only then opens the
 * service. Until that point SupportedLanguages, SelectedLanguage and CurrentLanguage throw, so
 * callers wait for EventLoadedLanguageData. The choice lives in saveData, which Save writes to the
 * preferences under PrefsKey and Load reads back.
 */
using System.Collections;
using System.Text.Json;

namespace Vostrel.Services.Languages;

/// <summary>
/// Decides which language the game speaks: the one that the player has chosen, or else that of the system, as long as every service
/// that shows texts has them in it.
/// </summary>
public sealed class LanguageService : Component, IInitializeableService, IGameSerializer
{
    private readonly HashSet<DeviceLanguage> supportedLanguages = [.. Enum.GetValues<DeviceLanguage>()];
    private SaveData saveData = new();
    private Action? eventLoadedLanguageData;
    private int totalConstraints;
    private int finishedConstraints;

    /// <summary>Called at once by those who come after it.</summary>
    public event Action EventLoadedLanguageData
    {
        add
        {
            if (HasLoadedLanguage)
            {
                value();
            }
            else
            {
                eventLoadedLanguageData += value;
            }
        }
        remove => eventLoadedLanguageData -= value;
    }

    public event Action? EventUsedLanguageChanged;

    public static string PrefsKey => $"{Runtime.Platform.Program.Identifier}_languageData";

    public bool HasLoadedLanguage => IsInitialized;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// The extra one keeps the divisor above zero when there are no constraints, and the result
    /// below 1 while the choice is still to be read: with three constraints, all answered, it is
    /// 0.75.
    /// </summary>
    public float Progress => (float)finishedConstraints / (totalConstraints + 1);

    public string InitializeMessage => "Configuring languages";

    public int Priority => (int)GameInitializingPriorities.LanguageService;

    public bool Serialized { get; set; }

    /// <summary>The preferences know the choice; the savegame only keeps a copy for those who look after players.</summary>
    public bool DeSerialized { get => true; set { } }

    public DeviceLanguage FallbackLanguage { get; set; } = DeviceLanguage.English;

    public static DeviceLanguage SystemLanguage => LanguageHelper.LanguageOf(Runtime.Platform.Device.Culture);

    public IReadOnlyCollection<DeviceLanguage> SupportedLanguages => WhenInitialized(supportedLanguages);

    /// <summary>None as long as the player is content with that of the system.</summary>
    public DeviceLanguage? SelectedLanguage => WhenInitialized(saveData).SelectedLanguage;

    public DeviceLanguage CurrentLanguage
    {
        // An unsupported wish stays in saveData as it is; FallbackLanguage is returned without
        // being checked against the set.
        get
        {
            var wanted = SelectedLanguage ?? SystemLanguage;
            if (supportedLanguages.Contains(wanted))
            {
                return wanted;
            }

            ServiceLogger.LogFormatedWarning(this, "Language {0} is not supported! Defaulting to {1}", wanted, FallbackLanguage);
            return FallbackLanguage;
        }
    }

    public IEnumerator Initialize()
    {
        var constraints = ServiceManager.GetServices<ILanguageConstraint>();
        totalConstraints = constraints.Count;
        foreach (var constraint in constraints)
        {
            // A constraint may answer within this call or frames later, and the loop below waits
            // for the last one. Each answer can only shrink the set; an empty one empties it, and
            // CurrentLanguage then gives FallbackLanguage.
            constraint.GetValidLanguages(languages =>
            {
                supportedLanguages.IntersectWith(languages);
                finishedConstraints++;
            });
        }

        while (finishedConstraints < totalConstraints)
        {
            yield return null;
        }

        Load();
        if (saveData.SelectedLanguage is { } selected && !supportedLanguages.Contains(selected))
        {
            ServiceLogger.Log(this, "Selected language is not supported. Clearing selection!", ServiceLogger.LogTypes.Warning);
            // UseLanguage would throw here, since it reads SupportedLanguages and IsInitialized is
            // still false.
            SetSelectedLanguage(null);
        }

        // Set before the event, so that handlers can read CurrentLanguage and anyone who
        // subscribes from now on is called at once.
        IsInitialized = true;
        eventLoadedLanguageData?.Invoke();
        eventLoadedLanguageData = null;
    }

    /// <summary>The player's choice. Texts follow it at the next start.</summary>
    public void UseLanguage(DeviceLanguage language)
    {
        if (!SupportedLanguages.Contains(language))
        {
            ServiceLogger.LogFormatedError(this, "Attempted to unsupported language {0}! Ignoring selection.", language);
            return;
        }

        SetSelectedLanguage(language);
        EventUsedLanguageChanged?.Invoke();
    }

    /// <summary>
    /// Neither checks the language nor raises EventUsedLanguageChanged; UseLanguage does both. Null
    /// goes back to the system's language.
    /// </summary>
    public void SetSelectedLanguage(DeviceLanguage? language)
    {
        saveData.SelectedLanguage = language;
        Save();
    }

    public string Serialize() => JsonText.Write(saveData);

    public void Deserialize(string text)
    {
        Runtime.Platform.Preferences.SetText(PrefsKey, text);
        Load();
    }

    private void Save()
    {
        Runtime.Platform.Preferences.SetText(PrefsKey, Serialize());
        Runtime.Platform.Preferences.Flush();
        Serialized = false;
    }

    /// <summary>
    /// An empty text or a JSON null gives a fresh SaveData without a choice; after unreadable JSON,
    /// saveData keeps what it held.
    /// </summary>
    private void Load()
    {
        try
        {
            var text = Runtime.Platform.Preferences.GetText(PrefsKey);
            saveData = text.Length > 0 ? JsonText.Read<SaveData>(text) ?? new() : new();
        }
        catch (JsonException exception)
        {
            ServiceLogger.Log(this, $"The chosen language can't be read: {exception.Message}", ServiceLogger.LogTypes.Error);
        }
    }

    private T WhenInitialized<T>(T value) =>
        IsInitialized ? value : throw new InvalidOperationException("Attempted to use language service before initialization");

    private sealed class SaveData
    {
        public DeviceLanguage? SelectedLanguage { get; set; }
    }
}
