namespace Pelorin.Overworld;

/// <summary>The floor that a thing takes up, in tiles, between its corners farthest from the viewer and nearest to him.</summary>
public readonly record struct Footprint(Vector2 Back, Vector2 Front)
{
    /// <summary>Half the width of a person, as a difference of x and y.</summary>
    private const float Shoulders = 0.7f;

    public static Footprint Of(Vector2 place) => new(place, place);

    public bool Overlaps(Footprint other) =>
        Back.X < other.Front.X && other.Back.X < Front.X && Back.Y < other.Front.Y && other.Back.Y < Front.Y;

    /// <summary>Below 0 when this is drawn first, above 0 when the other is, 0 when they never touch on the screen.</summary>
    public int CompareDepth(Footprint other)
    {
        if (Back.X - Front.Y - Shoulders > other.Front.X - other.Back.Y || other.Back.X - other.Front.Y - Shoulders > Front.X - Back.Y)
        {
            return 0;
        }

        var isBehind = Front.X <= other.Back.X || Front.Y <= other.Back.Y;
        var isBefore = other.Front.X <= Back.X || other.Front.Y <= Back.Y;
        return isBehind == isBefore ? NearestSide(other).CompareTo(other.NearestSide(this)) : isBehind ? -1 : 1;
    }

    // How near to the viewer the corner is that points to a neighbour at the left or right.
    private float NearestSide(Footprint neighbour) =>
        Back.X + Front.X - Back.Y - Front.Y > neighbour.Back.X + neighbour.Front.X - neighbour.Back.Y - neighbour.Front.Y
            ? Back.X + Front.Y
            : Front.X + Back.Y;
}
