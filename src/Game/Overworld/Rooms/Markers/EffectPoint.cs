namespace Pelorin.Overworld;

/// <summary>Where cutscenes let something happen.</summary>
public sealed class EffectPoint : Component
{
    public required int Id { get; init; }

    public Vector2 Position => Node.Position;
}
