using System.Collections;
using Vostrel.Engine.Json;

namespace Vostrel.Services.Translation;

/// <summary>Knows the texts of the game in English.</summary>
public sealed class LocalizationService : Component, IInitializeableService
{
    private readonly Dictionary<string, string> texts = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The texts of the player's language are there.</summary>
    public event Action? EventLocalizationInitialized;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.LocalizationService;

    public IEnumerator Initialize()
    {
        var load = Runtime.Platform.Assets.Load<string>("texts/en");
        yield return load;
        foreach (var (key, text) in JsonText.Read<Dictionary<string, string>>(load.Asset ?? "{}") ?? [])
        {
            texts[key] = text;
        }

        IsInitialized = true;
        EventLocalizationInitialized?.Invoke();
    }

    public bool HasTranslation(string key) => texts.ContainsKey(key);

    public string GetTranslation(string key) => texts.GetValueOrDefault(key.Trim(), key);
}
