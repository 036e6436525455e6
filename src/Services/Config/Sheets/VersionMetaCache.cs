using System.Collections;

namespace Vostrel.Modules.Configuration;

/// <summary>Remembers which version the sheets on the player's disk are.</summary>
public sealed class VersionMetaCache : AbstractCache<VersionMeta>
{
    public override void AddToCache(string url, VersionMeta instance, DateTime? expires = null) =>
        AddToCache(url, JsonText.WriteBytes(instance), expires, overwrite: false);

    public override IEnumerator DownloadAndCache(string url, DateTime? expires) =>
        throw new NotSupportedException("Versions come in one list.");

    protected override VersionMeta? ObjectFromBytes(byte[] bytes) => JsonText.Read<VersionMeta>(bytes);
}
