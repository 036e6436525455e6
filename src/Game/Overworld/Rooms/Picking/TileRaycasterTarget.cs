namespace Pelorin.Overworld;

/// <summary>A floor that can be tapped wherever it has tiles.</summary>
public sealed class TileRaycasterTarget(TileMap tilemap) : Component, ISpriteRaycasterTarget
{
    public int ClickPriority { get; init; }

    public int ExtraPriority { get; init; }

    public int? SortingOrder => null;

    public Rectangle RaycasterBounds => tilemap.Bounds;

    public bool SpriteHit(Vector2 world) => tilemap.Covers(world);
}
