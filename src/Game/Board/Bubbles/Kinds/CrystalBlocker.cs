namespace Pelorin.BubbleMinigame;

/// <summary>A gem that goes with the groups of its colour.</summary>
public sealed class CrystalBlocker : Obstacle
{
    protected override void Created()
    {
        base.Created();
        Node.Add(new Glint());
    }

    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakCrystal(WorldPosition, Color);
}
