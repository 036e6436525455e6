namespace Pelorin.BubbleMinigame;

/// <summary>A gem that goes with the groups of its colour.</summary>
public sealed class CrystalBlocker : Obstacle
{
    protected override void Created()
    {
        base.Created();
        Node.Add(new Glint { Place = new(0, 0.3f) });
    }

    protected override void Burst(BubbleDisposeReasons reason) => Particles.BreakCrystal(WorldPosition, Color);
}
