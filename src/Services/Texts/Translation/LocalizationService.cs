namespace Vostrel.Services.Translation;

/// <summary>Has the texts of the game in the player's language, as new as they can be had.</summary>
public sealed partial class LocalizationService : Component, IInitializeableService, ILanguageConstraint
{
    public const string CurrentLanguagePrefsKey = "Language";

    private TranslationTool tool = null!;
    private string languageCode = "";

    public event Action? EventLanguageChanged;

    /// <summary>The texts of the player's language are there.</summary>
    public event Action? EventLocalizationInitialized;

    /// <summary>Its code is what the player wants; the texts may be in another where that isn't to be had.</summary>
    public Language? CurrentLanguage { get; private set; }

    public ProjectMeta? CurrentProjectMeta { get; private set; }

    public TranslationSheet? CurrentTranslationSheet { get; private set; }

    public void OnRegister()
    {
        tool = new TranslationTool(this, settings);
        cache = Node.GetOrAdd<TranslationCache>();
        cache.LoadCache("Translations");

        if (Runtime.Platform.Preferences.Has(CurrentLanguagePrefsKey))
        {
            languageCode = Runtime.Platform.Preferences.GetText(CurrentLanguagePrefsKey).ToLowerInvariant();
        }
        else
        {
            SetLanguage(LanguageService.SystemLanguage.GetLanguageCode().ToLowerInvariant());
        }
    }

    public string GetTranslation(string key)
    {
        if (!IsReady())
        {
            return "";
        }

        key = key.Trim();
        if (key.Length == 0)
        {
            ServiceLogger.Log(this, "Translationkey should not be empty!", ServiceLogger.LogTypes.Warning);
            return "";
        }

        if (CurrentTranslationSheet!.KeyTranslationDictionary.TryGetValue(key, out var text))
        {
            return text;
        }

        tool.ReportMissing(key);
        return $"<{key}> missing!";
    }

    /// <summary>For those who have a text of their own to show instead.</summary>
    public bool HasTranslation(string key) => IsReady() && CurrentTranslationSheet!.KeyTranslationDictionary.ContainsKey(key);

    /// <summary>Until the next start.</summary>
    public void AddTranslation(string key, string text)
    {
        if (IsReady())
        {
            CurrentTranslationSheet!.KeyTranslationDictionary[key] = text;
        }
    }

    /// <summary>Sends texts that were changed in the game to the translators.</summary>
    public void EditTranslations(IReadOnlyCollection<TranslationImportEntry> entries) => tool.Edit(entries);

    /// <summary>The next start brings the texts.</summary>
    public void SetLanguage(string code)
    {
        if (CurrentProjectMeta is { } project)
        {
            if (project.Find(code) is not { } language)
            {
                ServiceLogger.Log(
                    this, $"Cannot set language with code \"{code}\" because it's not supported by the project!", ServiceLogger.LogTypes.Error);
                languageCode = DefaultLanguage;
                return;
            }

            CurrentLanguage = language;
        }

        if (code != languageCode)
        {
            languageCode = code;
            Runtime.Platform.Preferences.SetText(CurrentLanguagePrefsKey, code);
            EventLanguageChanged?.Invoke();
        }
    }

    /// <summary>Forgets what was downloaded.</summary>
    public void ClearLocalization() => cache.ClearCacheDirectory();

    private bool IsReady()
    {
        if (CurrentTranslationSheet is null)
        {
            ServiceLogger.Log(this, "Localization is not yet initialized!", ServiceLogger.LogTypes.Error);
        }

        return CurrentTranslationSheet is not null;
    }
}
