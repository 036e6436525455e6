namespace Pelorin.BubbleMinigame;

/// <summary>A block of ice, which falls with the other pieces.</summary>
public sealed class IceBlocker : Obstacle
{
    protected override void ShowHit(int hitsLeft)
    {
        base.ShowHit(hitsLeft);
        Particles.BreakIce(Node.Position, isLastHit: false);
        PlayChainSound();
    }

    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakIce(Node.Position, isLastHit: true);
}
