using System.Globalization;

namespace Vostrel.Languages;

/// <summary>
/// The two capital letters that servers know a language by. Some are not the common ones, and the kinds of Chinese share theirs.
/// </summary>
public static class LanguageHelper
{
    private static readonly string[] Codes =
    [
        "AF", "AR", "EU", "BY", "BG", "CA", "ZH", "CS", "DA", "NL", "EN",
        "ET", "FO", "FI", "FR", "DE", "EL", "IW", "HU", "IS", "IN", "IT",
        "JA", "KO", "LV", "LT", "NO", "PL", "PT", "RO", "RU", "HR", "SK",
        "SL", "ES", "SV", "TH", "TR", "UK", "VI", "ZH", "ZH", "EN",
    ];

    public static string GetLanguageCode(this DeviceLanguage language) =>
        (uint)language < Codes.Length ? Codes[(int)language] : Codes[(int)DeviceLanguage.English];

    /// <exception cref="ArgumentOutOfRangeException">No language has the code.</exception>
    public static DeviceLanguage ParseLanguageCode(string code) => LanguagesWith(code) is [var language, ..]
        ? language
        : throw new ArgumentOutOfRangeException(nameof(code), code, "No language has this code.");

    /// <summary>None for codes of languages that no system reports.</summary>
    public static IReadOnlyList<DeviceLanguage> LanguagesWith(string code) =>
        [.. Enum.GetValues<DeviceLanguage>().Where(language => Codes[(int)language].Equals(code, StringComparison.OrdinalIgnoreCase))];

    public static DeviceLanguage LanguageOf(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "zh" => culture.Name.Contains("Hant") || culture.Parent.Name.Contains("Hant")
            ? DeviceLanguage.ChineseTraditional
            : DeviceLanguage.ChineseSimplified,
        "be" => DeviceLanguage.Belarusian,
        "he" => DeviceLanguage.Hebrew,
        "id" => DeviceLanguage.Indonesian,
        "nb" or "nn" => DeviceLanguage.Norwegian,
        "bs" or "sr" => DeviceLanguage.SerboCroatian,
        var code => LanguagesWith(code) is [var language, ..] ? language : DeviceLanguage.Unknown,
    };
}
