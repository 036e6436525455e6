namespace Pelorin.BubbleMinigame;

/// <summary>Sinks to the bottom, where it is collected.</summary>
public sealed class Bone : Obstacle
{
    protected override string ShadowName => "level/shadows/thing";

    protected override bool IsStiff => false;

    protected override void Burst(BubbleDisposeReasons reason) => Particles.CollectBone(WorldPosition);
}
