/*
 * Hides a thing and its group: RoomObjectCmd calls Change for each member, then waits for the
 * tweens returned.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets a thing go.</summary>
public sealed class HideCMD : RoomObjectCmd<HideCmdData>
{
    protected override int AssetId => Data.AssetId;

    public override void SkipCmd() => SkippedLook.Store(AssetId, PLAssetState.Invisible);

    protected override Tween Change(PLAsset thing)
    {
        if (ShowCMDTweens.Hide(thing, Data.Transition) is { } motion)
        {
            return motion;
        }

        // Without a tween there is no completion step to make the thing invisible, so it is done
        // here.
        thing.SetState(PLAssetState.Invisible, isSceneChange: false);
        return default;
    }
}
