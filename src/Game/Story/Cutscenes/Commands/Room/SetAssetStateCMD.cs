using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;
using Vostrel.Engine.Tweens;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Gives a thing another look.</summary>
public sealed class SetAssetStateCMD : RoomObjectCmd<SetAssetStateCmdData>
{
    protected override int AssetId => Data.AssetId;

    public override void SkipCmd() => SkippedLook.Store(AssetId, Data.State, Math.Max(0, Data.VariationId));

    protected override Tween Change(PLAsset thing)
    {
        if (ShowCMDTweens.Change(thing, Data.Transition, SetState) is { } motion)
        {
            return motion;
        }

        SetState();
        return default;

        void SetState() => thing.SetState(Data.State, isSceneChange: false, Data.VariationId);
    }
}
