/*
 * Gives a thing and its group a new state and variant, with a tween or at once; for a thing
 * outside this room the kept looks are changed instead.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Gives a thing another look.</summary>
public sealed class SetAssetStateCMD : RoomObjectCmd<SetAssetStateCmdData>
{
    private const int SameVariant = -1;

    protected override int AssetId => Data.AssetId;

    public override void SkipCmd() => SkippedLook.Store(AssetId, Data.State, Math.Max(0, Data.VariationId));

    protected override Tween Change(PLAsset thing)
    {
        // SetState goes along as a callback, since the tween decides at which moment the new look
        // appears.
        if (ShowCMDTweens.Change(thing, Data.Transition, SetState) is { } motion)
        {
            return motion;
        }

        SetState();
        return default;

        void SetState() => thing.SetState(Data.State, isSceneChange: false, Data.VariationId);
    }

    /// <summary>The player finds it changed when he comes there.</summary>
    protected override bool ChangeElsewhere()
    {
        var things = SkippedLook.FindGroup(AssetId);
        foreach (var name in things.Select(static thing => thing.Name!))
        {
            var look = PLAsset.FindKept(name) ?? new() { Name = name };
            look.State = Data.State;
            // With a VariationId of -1 a kept variant 3 stays 3; with 2 it becomes 2.
            look.Variant = Data.VariationId == SameVariant ? look.Variant : Data.VariationId;
            PLAsset.Keep(look);
        }

        // An empty group gives false, and RoomObjectCmd then reports the thing as missing.
        return things.Count > 0;
    }
}
