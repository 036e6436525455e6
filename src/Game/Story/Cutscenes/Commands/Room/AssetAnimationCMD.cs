/*
 * Sets an animation index on a thing of the current room, or reports the id if the thing isn't
 * found.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets a thing move, with those that change together with it.</summary>
public sealed class AssetAnimationCMD : BaseCmd<AssetAnimationCmdData>
{
    /// <summary>
    /// When skipped, nothing is looked up in the room; the index is handed to SkippedLook together
    /// with the animation state.
    /// </summary>
    public override void SkipCmd() => SkippedLook.Store(Data.AssetId, PLAssetState.Animation, animation: Data.AnimationIndex);

    protected override void Act()
    {
        if (ServiceManager.GetService<EnvironmentService>().FindPLAsset(Data.AssetId) is { } thing)
        {
            thing.SetAnimation(Data.AnimationIndex);
        }
        else
        {
            Report($"there is no thing {Data.AssetId}.");
        }
    }
}
