namespace Pelorin.BubbleMinigame;

/// <summary>A stone in chains. It stays where it is until it has taken all its hits.</summary>
public sealed class Blocker : Obstacle
{
    protected override void ShowHit(int hitsLeft)
    {
        base.ShowHit(hitsLeft);
        Particles.BreakChain(WorldPosition);
        Particles.BreakStone(WorldPosition, isLastHit: false);
        PlayChainSound();
    }

    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakStone(WorldPosition, isLastHit: true);
}
