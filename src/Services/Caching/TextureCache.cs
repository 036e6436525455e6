/*
 * Caches web pictures as files that Texture can decode. A download stores the bytes as they came,
 * while a texture given directly is encoded first.
 */
using System.Collections;

namespace Vostrel.Core.Caching;

/// <summary>Pictures from the web.</summary>
public sealed class TextureCache : AbstractCache<Texture>
{
    private const int JpegQuality = 75;

    public override string PathToCache => $"Cache/Textures/{CacheName}/";

    /// <summary>
    /// The ending decides the format, and case counts: "a.jpg" becomes a JPEG, "a.jpeg" a PNG.
    /// </summary>
    public override void AddToCache(string url, Texture instance, DateTime? expires = null) =>
        AddToCache(url, url.Length > 4 && url.EndsWith("jpg") ? instance.ToJpeg(JpegQuality) : instance.ToPng(), expires, overwrite: false);

    public override IEnumerator DownloadAndCache(string url, DateTime? expires)
    {
        using var reply = Runtime.Platform.Web.FetchPicture(url);
        yield return reply;
        if (reply.Texture is not { } texture)
        {
            Log.Warning($"There is no picture at {url}: {reply.FailureText}");
            yield break;
        }

        // Keeps a file that is already there; listeners get the new texture either way.
        AddToCache(url, reply.File, expires, overwrite: false);
        ReportDownloaded(url, texture);
    }

    protected override Texture? ObjectFromBytes(byte[] bytes) => Texture.Decode(bytes);
}
