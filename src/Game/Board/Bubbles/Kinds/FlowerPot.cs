/*
 * Shows a pot that is closed until Activate sets it blooming, with its picture chosen by that flag
 * alone.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Blooms when something pops beside its shelf, and leaves with the whole shelf.</summary>
public sealed class FlowerPot : Obstacle
{
    private const float BloomSeconds = 0.4f;

    private bool blooms;

    protected override Sprite? Look => PieceArt.Find(BubbleTypeWithColor, isOpen: blooms);

    protected override string ShadowName => "level/shadows/thing";

    internal void Activate()
    {
        // Must come before RefreshLook, which would otherwise show the closed pot again.
        blooms = true;
        RefreshLook();
        Wobble(new(-0.15f, 0.2f), BloomSeconds);
        Particles.ScatterPetals(WorldPosition, 6);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.FlowerPotDestroy, SoundBus.Puzzle, 0.55f);
    }

    /// <summary>
    /// Back to closed, so that a reused pot does not start in bloom.
    /// </summary>
    protected override void Reset() => blooms = false;

    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakPot(WorldPosition);
}
