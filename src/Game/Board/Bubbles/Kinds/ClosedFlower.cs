/*
 * Shows a flower whose picture depends on isOpen instead of on the hits left. BubbleService calls
 * Open and Close when the matching board events are shown, and both go through Turn.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A first hit opens it, a second one picks it; left alone in between, it closes again.</summary>
public sealed class ClosedFlower : Obstacle
{
    private const float TurnSeconds = 0.3f;

    private bool isOpen;

    protected override Sprite? Look => PieceArt.Find(BubbleTypeWithColor, isOpen: isOpen);

    protected override string ShadowName => "level/shadows/thing";

    internal void Open()
    {
        Turn(open: true);
        Particles.ScatterPetals(WorldPosition, 5);
        ServiceManager.GetService<PLAudioService>()
            .Play(SoundEnum.FlowerBlockerOpen, SoundBus.Blocker, 0.65f, frequencyDucking: true, playSoundEffectOnce: true);
    }

    internal void Close() => Turn(open: false);

    /// <summary>
    /// Without this, a flower used again after being open would still look open.
    /// </summary>
    protected override void Reset() => isOpen = false;

    protected override void Burst(BubbleDisposeReasons reason) => Particles.ScatterPetals(WorldPosition, 14);

    private void Turn(bool open)
    {
        // Set before the refresh, because Look picks the picture by this flag.
        isOpen = open;
        RefreshLook();
        Wobble(new(0.18f), TurnSeconds);
    }
}
