using System.Globalization;

namespace Vostrel.Services.Translation;

/// <summary>The texts of the player's language by key; every text on the screen is asked for here.</summary>
public static class LocaUtilities
{
    public static string GetTranslation(string key) => Runtime.Current.Belongings.Get<Texts>().Service.GetTranslation(key);

    /// <summary>For what may have to be said before the texts are there.</summary>
    public static string GetTranslationOr(string key, string fallback)
    {
        var service = Runtime.Current.Belongings.Get<Texts>().Service;
        return service.HasTranslation(key) ? service.GetTranslation(key) : fallback;
    }

    /// <summary>For texts with gaps: "{0}" takes the first argument.</summary>
    public static string GetTranslationFormated(string key, params object?[] arguments)
    {
        var text = GetTranslation(key);
        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, arguments);
        }
        catch (FormatException)
        {
            Log.Error($"The text \"{key}\" has a gap that nothing fills: {text}");
            return text;
        }
    }

    public static string GetNameKey(ConfigItem item) => KeyOf("Name", item);

    public static string GetName(ConfigItem item) => GetTranslation(GetNameKey(item));

    public static string GetDescriptionKey(ConfigItem item) => KeyOf("Description", item);

    public static string GetDescription(ConfigItem item) => GetTranslation(GetDescriptionKey(item));

    private static string KeyOf(string what, ConfigItem item) =>
        $"Template_{what}_{item.ConfigTableId}_{item.Name.Replace(' ', '_')}";

    private sealed class Texts
    {
        private LocalizationService? service;

        public LocalizationService Service =>
            service is { IsAlive: true } ? service : service = ServiceManager.GetService<LocalizationService>();
    }
}
