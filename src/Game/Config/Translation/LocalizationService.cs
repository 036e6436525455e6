using System.Collections;
using Vostrel.Engine.Json;

namespace Vostrel.Services.Translation;

/// <summary>Knows the texts of the game in English.</summary>
public sealed class LocalizationService : Component, IInitializeableService
{
    /// <summary>The texts of the player's language are there.</summary>
    public event Action? EventLocalizationInitialized;

    public TranslationSheet? CurrentTranslationSheet { get; private set; }

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.LocalizationService;

    public IEnumerator Initialize()
    {
        CurrentTranslationSheet = JsonText.Read<TranslationSheet>(Runtime.Platform.Assets.Get<string>("Loca/en") ?? "{}");
        IsInitialized = true;
        EventLocalizationInitialized?.Invoke();
        yield break;
    }

    /// <summary>For those who have a text of their own to show instead.</summary>
    public bool HasTranslation(string key) => CurrentTranslationSheet?.KeyTranslationDictionary.ContainsKey(key) == true;

    public string GetTranslation(string key)
    {
        if (CurrentTranslationSheet is not { } sheet)
        {
            ServiceLogger.Log(this, "Localization is not yet initialized!", ServiceLogger.LogTypes.Error);
            return "";
        }

        return sheet.KeyTranslationDictionary.GetValueOrDefault(key.Trim(), $"<{key.Trim()}> missing!");
    }
}
