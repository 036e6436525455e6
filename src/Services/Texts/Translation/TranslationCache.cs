/*
 * Keeps downloaded sheets as JSON on top of AbstractCache. LocalizationService adds and looks up
 * sheets by project and language; OwnTexts reads them all when the server can't be had.
 */
using System.Collections;

namespace Vostrel.Services.Translation;

/// <summary>The texts that were downloaded last, one sheet a language.</summary>
public sealed class TranslationCache : AbstractCache<TranslationSheet>
{
    /// <summary>Those that can be read, the newest first.</summary>
    public List<TranslationSheet> ReadAll() =>
        [.. GetCachedEntities().AsEnumerable().Reverse().Select(entry => TryGetCachedEntity(entry.Url, out var sheet) ? sheet : null).OfType<TranslationSheet>()];

    /// <summary>
    /// The service's key names no version, so newer texts have to overwrite the older ones under
    /// it.
    /// </summary>
    public override void AddToCache(string url, TranslationSheet instance, DateTime? expires = null) =>
        AddToCache(url, JsonText.WriteBytes(instance), expires, overwrite: true);

    public override IEnumerator DownloadAndCache(string url, DateTime? expires) =>
        throw new NotSupportedException("Which version of the texts to download is for the service to say.");

    /// <summary>
    /// A sheet without texts counts as unreadable.
    /// </summary>
    protected override TranslationSheet? ObjectFromBytes(byte[] bytes) =>
        JsonText.Read<TranslationSheet>(bytes) is { HasTexts: true } sheet ? sheet : null;
}
