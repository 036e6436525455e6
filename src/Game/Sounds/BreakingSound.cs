/*
 * Describes one sound with its volume, pitch and flags, and lists for each kind of obstacle the
 * sounds of its breaking. Of returns an array because some kinds layer two sounds, and an empty
 * one for silence, so callers need no null check. The switch has no default arm: a new BubbleType
 * needs its own entry, even a silent one, or Of throws.
 */
namespace Pelorin.Audio;

/// <summary>What is heard when an obstacle breaks.</summary>
/// <param name="Once">Also when many break together.</param>
internal readonly record struct BreakingSound(SoundEnum Sound, float Volume, PitchState Pitch = PitchState.None, bool Ducks = false, bool Once = false)
{
    /// <summary>
    /// The quiet second layer for ice, crystal, diamond and soap. Ice changes a copy by "with",
    /// which leaves this one as it is.
    /// </summary>
    private static readonly BreakingSound Debris = new(SoundEnum.BlockerDestroy, 0.35f, Ducks: true);

    /// <summary>None for kinds that have their own moment for it, or never break.</summary>
    public static BreakingSound[] Of(BubbleType type) => type switch
    {
        BubbleType.Blocker => [new(SoundEnum.BlockerDestroy, 0.5f, PitchState.Cents, Once: true)],
        BubbleType.Bone => [new(SoundEnum.FlowerBlockerDestroy, 0.6f, Ducks: true, Once: true)],
        BubbleType.IceBlocker => [new(SoundEnum.BlockerIce, 1, Ducks: true, Once: true), Debris with { Once = true }],
        BubbleType.CrystalBlocker => [new(SoundEnum.BlockerCrystalDestroy, 1, Ducks: true), Debris],
        BubbleType.DiamondBlocker => [new(SoundEnum.BlockerDiamond, 0.9f, Ducks: true), Debris],
        BubbleType.SoapBubble => [new(SoundEnum.BlockerSoapDestroy, 1, Ducks: true, Once: true), Debris],
        BubbleType.FlowerPot => [new(SoundEnum.FlowerShelfDestroy, 0.55f, PitchState.Cents, Once: true)],
        BubbleType.PadlockBlocker or BubbleType.ClosedFlower => [new(SoundEnum.FlowerBlockerDestroy, 0.75f, PitchState.HalfStep, Once: true)],
        BubbleType.Nothing or BubbleType.Normal or BubbleType.Generator => [],
        BubbleType.Dynamite or BubbleType.ColorBang or BubbleType.CrossColorChanger or BubbleType.ColorBomb => [],
    };
}
