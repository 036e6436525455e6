namespace Vostrel.Services.Languages;

/// <summary>Something that differs from language to language, with a value for all others.</summary>
public sealed class LanguageAsset<T>(T defaultValue, params (DeviceLanguage Language, T Value)[] overrides)
{
    public T Default => defaultValue;

    /// <summary>That of the default value is not among them.</summary>
    public IEnumerable<DeviceLanguage> SupportedLanguages => overrides.Select(entry => entry.Language);

    public T Get(DeviceLanguage language)
    {
        foreach (var entry in overrides)
        {
            if (entry.Language == language)
            {
                return entry.Value;
            }
        }

        return defaultValue;
    }

    public T GetForCurrentLanguage() => Get(ServiceManager.GetService<LanguageService>().CurrentLanguage);
}
