using System.Globalization;

namespace Vostrel.Services.Translation;

/// <summary>The texts of the player's language by key; every text on the screen is asked for here.</summary>
public static class LocaUtilities
{
    public static string GetTranslation(string key) => ServiceManager.GetService<LocalizationService>().GetTranslation(key);

    /// <summary>For texts with gaps: "{0}" takes the first argument.</summary>
    public static string GetTranslationFormated(string key, params object?[] arguments) =>
        string.Format(CultureInfo.CurrentCulture, GetTranslation(key), arguments);
}
