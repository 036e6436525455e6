namespace Pelorin.BubbleMinigame;

/// <summary>A rock with a diamond in it, which only powerups and the hammer break.</summary>
public sealed class DiamondBlocker : Obstacle
{
    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakDiamond(WorldPosition);
}
