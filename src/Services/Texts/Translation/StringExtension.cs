/*
 * Lets a string act as its own text key: both translating methods pass it to LocaUtilities, which
 * asks the LocalizationService.
 */
namespace Vostrel.Services.Translation.Utility;

public static class StringExtension
{
    extension(string key)
    {
        public string Translate() => LocaUtilities.GetTranslation(key);

        public string TranslateFormatted(params object?[] arguments) => LocaUtilities.GetTranslationFormated(key, arguments);

        /// <summary>Lets long words break after their hyphens.</summary>
        public string ToLineBreakHyphen() => key.Replace("-", "-<size=0> </size>");
    }
}
