using Vostrel.Engine.Assets;
using Vostrel.Engine.Json;
using Vostrel.Languages;
using Vostrel.Services.Languages;

namespace Vostrel.Services.SdkConsent;

/// <summary>What the question says, in the languages that the game came with: it must not depend on a download.</summary>
public sealed class PopupLanguageAsset
{
    private const string Folder = "Loca";
    private const string KeyStart = "popup_consent_";

    private readonly AssetLibrary assets;
    private readonly LanguageAsset<string> codes;

    public PopupLanguageAsset(AssetLibrary assets)
    {
        this.assets = assets;
        var languages =
            from name in assets.NamesIn<string>(Folder)
            let code = name[(name.LastIndexOf('/') + 1)..]
            from language in LanguageHelper.LanguagesWith(code)
            select (language, code);
        codes = new("en", [.. languages]);
    }

    public IEnumerable<DeviceLanguage> SupportedLanguages => codes.SupportedLanguages;

    /// <summary>By the ends of their keys. What is not translated yet stays in English.</summary>
    public Func<string, string> GetForCurrentLanguage()
    {
        var fallback = Read(codes.Default);
        var texts = Read(codes.GetForCurrentLanguage());
        return name => texts.GetValueOrDefault(KeyStart + name) ?? fallback[KeyStart + name];
    }

    private Dictionary<string, string> Read(string code) =>
        JsonText.Read<TranslationSheet>(assets.Get<string>(Folder, code)!)!.KeyTranslationDictionary;
}
