/*
 * Finds language names by culture code and codes by name, both from one text table. Each line of
 * it holds a name and then its codes, and is split once into pairs kept in table order. Both
 * lookups take the first pair that matches, so the order of the codes matters: Norwegian gives
 * "NB" because nb-no stands before nn-no. What isn't found counts as English in either direction.
 */
namespace Vostrel.Languages;

/// <summary>Leads from culture codes such as "de-at" to English names of languages, and back.</summary>
public static class VostrelLanguageTool
{
    private const string English = "English";

    /// <summary>Each language with its cultures.</summary>
    private const string Table = """
        Afrikaans af-za
        Albanian sq-al
        Arabic ar-dz ar-bh ar-eg ar-iq ar-jo ar-kw ar-lb ar-ly ar-ma ar-om ar-qa ar-sa ar-sy ar-tn ar-ae ar-ye
        Armenian hy-am
        Azeri az-az-cyrl az-az-latn
        Basque eu-es
        Belarusian be-by
        Bulgarian bg-bg
        Catalan ca-es
        Chinese zh-cn zh-hk zh-mo zh-sg zh-tw zh-chs zh-cht
        Croatian hr-hr
        Czech cs-cz
        Danish da-dk
        Dhivehi div-mv
        Dutch nl-be nl-nl
        English en-au en-bz en-ca en-cb en-ie en-jm en-nz en-ph en-za en-tt en-gb en-us en-zw
        Estonian et-ee
        Faroese fo-fo
        Farsi fa-ir
        Finnish fi-fi
        French fr-be fr-ca fr-fr fr-lu fr-mc fr-ch
        Galician gl-es
        Georgian ka-ge
        German de-at de-de de-li de-lu de-ch
        Greek el-gr
        Gujarati gu-in
        Hebrew he-il
        Hindi hi-in
        Hungarian hu-hu
        Icelandic is-is
        Indonesian id-id
        Italian it-it it-ch
        Japanese ja-jp
        Kannada kn-in
        Kazakh kk-kz
        Korean ko-kr
        Kyrgyz ky-kz
        Latvian lv-lv
        Lithuanian lt-lt
        Macedonian mk-mk
        Malay ms-bn ms-my
        Marathi mr-in
        Mongolian mn-mn
        Norwegian nb-no nn-no
        Polish pl-pl
        Portuguese pt-br pt-pt
        Punjabi pa-in
        Romanian ro-ro
        Russian ru-ru
        Sanskrit sa-in
        Serbian sr-sp-cyrl sr-sp-latn
        Slovak sk-sk
        Slovenian sl-si
        Spanish es-ar es-bo es-cl es-co es-cr es-do es-ec es-sv es-gt es-hn es-mx es-ni es-pa es-py es-pe es-pr es-es es-uy es-ve
        Swahili sw-ke
        Swedish sv-fi sv-se
        Syriac syr-sy
        Tamil ta-in
        Tatar tt-ru
        Telugu te-in
        Thai th-th
        Turkish tr-tr
        Ukrainian uk-ua
        Urdu ur-pk
        Uzbek uz-uz-cyrl uz-uz-latn
        Vietnamese vi-vn
        """;

    /// <summary>
    /// Makes one pair for each code: the Danish line gives ("da-dk", "Danish"), the Chinese line
    /// gives seven pairs. The first word is the name and all others are codes, so a name can't
    /// contain a space. Trimming also removes a carriage return that the source's line ends may
    /// leave in the table.
    /// </summary>
    private static readonly (string Code, string Name)[] languages =
    [
        .. from line in Table.Split('\n', StringSplitOptions.TrimEntries)
           let words = line.Split(' ')
           from code in words.Skip(1)
           select (code, words[0]),
    ];

    /// <summary>
    /// Worked out anew on each read, so it follows a change of the current UI culture.
    /// </summary>
    public static string systemLanguage => GetSystemLanguage();

    /// <summary>The language of the device.</summary>
    public static string GetSystemLanguage() => GetLanguageByCode(System.Globalization.CultureInfo.CurrentUICulture.Name);

    /// <summary>Two capital letters, such as "DE" for German; "EN" for what is unknown.</summary>
    public static string GetCodeByLanguage(string language) =>
        (Array.Find(languages, entry => entry.Name.Equals(language, StringComparison.OrdinalIgnoreCase)).Code ?? "en")[..2].ToUpperInvariant();

    /// <summary>Only the first two letters count.</summary>
    public static string GetLanguageByCode(string code)
    {
        // Takes "de-AT" to "de"; a code of fewer than two characters counts as "en". The codes in
        // the table are in lower case and are compared ordinally, hence the lowering.
        var start = code.Length < 2 ? "en" : code[..2].ToLowerInvariant();
        // Where nothing matches, Find returns a default tuple whose Name is null, and English
        // takes its place.
        return Array.Find(languages, entry => entry.Code.StartsWith(start, StringComparison.Ordinal)).Name ?? English;
    }
}
