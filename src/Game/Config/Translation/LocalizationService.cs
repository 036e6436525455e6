using System.Collections;

namespace Vostrel.Services.Translation;

public sealed class LocalizationService : Component, IInitializeableService
{
    /// <summary>The texts of the player's language are there.</summary>
    public event Action? EventLocalizationInitialized;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.LocalizationService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        EventLocalizationInitialized?.Invoke();
        yield break;
    }

    public bool HasTranslation(string key) => false;

    public string GetTranslation(string key) => key;
}
