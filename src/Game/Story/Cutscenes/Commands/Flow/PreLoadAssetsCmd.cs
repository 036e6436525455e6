using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>The story goes on once its next chapter is on this machine.</summary>
public sealed class PreLoadAssetsCmd : BaseCmd<PreLoadAssetsCmdData>
{
    protected override bool AlwaysWaits => true;

    /// <summary>A download takes as long as the player's network needs, and gives up by itself.</summary>
    protected override bool MayTakeLong => true;

    protected override IEnumerator Play() =>
        ServiceManager.GetService<AddressableAssetCacheService>().CacheChapterAssetBundles(Data.ChapterId);
}
