namespace Pelorin.Overworld;

/// <summary>A thing of the room that can be tapped, exactly where its picture is seen.</summary>
public sealed class SpriteRaycasterTarget(Picture picture) : Component, ISpriteRaycasterTarget
{
    private const float LeastOpacity = 0.5f;

    public int ClickPriority { get; init; }

    public int ExtraPriority { get; init; }

    public int? SortingOrder => picture.Order;

    public Rectangle RaycasterBounds => picture.Bounds;

    public bool SpriteHit(Vector2 world) => picture.IsActive && picture.ColorAt(world).A >= LeastOpacity;
}
