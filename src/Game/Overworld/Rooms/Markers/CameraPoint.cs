namespace Pelorin.Overworld;

/// <summary>Somewhere that cutscenes look at. Its place is counted from where the camera starts.</summary>
public sealed class CameraPoint : Component
{
    public required int Id { get; init; }

    public Vector2 Position => Node.Position;
}
