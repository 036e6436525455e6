/*
 * Carries the settings of the commands that show, hide, change or animate a thing in a room, or
 * let the player choose its look. AssetId names the thing throughout, and both enums begin with
 * None, so a transition left out means none.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record ShowCmdData : BaseCmdData
{
    public int AssetId { get; init; }

    public ShowTransition Transition { get; init; }

    public PLAssetState AssetState { get; init; }
}

public sealed record HideCmdData : BaseCmdData
{
    public int AssetId { get; init; }

    public ShowTransition Transition { get; init; }
}

public sealed record SetAssetStateCmdData : BaseCmdData
{
    public int AssetId { get; init; }

    public PLAssetState State { get; init; }

    /// <summary>Below 0 it keeps the one that it has.</summary>
    public int VariationId { get; init; } = -1;

    public AssetStateTransition Transition { get; init; }
}

public sealed record AssetAnimationCmdData : BaseCmdData
{
    public int AssetId { get; init; }

    public int AnimationIndex { get; init; }
}

public sealed record ShowDecisionCmdData : BaseCmdData
{
    /// <summary>
    /// ShowDecisionCMD uses it in two ways: when played it finds the thing in the room, when
    /// skipped it stores variant 1 for the thing and its group.
    /// </summary>
    public int AssetId { get; init; }
}

/// <summary>How a thing comes and goes.</summary>
public enum ShowTransition
{
    None,
    Fade,
    Scale,
    Fall,
}

/// <summary>How a thing changes its look.</summary>
public enum AssetStateTransition
{
    None,
    Bounce,
    CrossFade,
}
