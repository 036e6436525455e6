namespace Pelorin.Overworld;

/// <summary>Sorts people in among the things that stand in the clinic.</summary>
public sealed class DepthOrder(IEnumerable<(Footprint Footprint, int Order)> standing)
{
    /// <summary>Between the orders of two things: room for everybody who walks there.</summary>
    public const int Step = 1000;

    /// <summary>People are sorted anew for each eighth of a tile that they come nearer.</summary>
    private const float StepsOfTile = 8;

    /// <summary>Nobody goes farther away: x and y of a tile, added up.</summary>
    private const float Farthest = -30;

    private readonly (Footprint Footprint, int Order)[] standing = [.. standing];

    /// <summary>The order of a person who stands at a point of the world: in front of all that is behind him, and of those who are.</summary>
    public int At(Vector2 world)
    {
        var place = Tiles.FromWorld(world);
        var person = Footprint.Of(place);
        var behind = 0;
        foreach (var (footprint, order) in standing)
        {
            // Who is where the thing itself stands is on top of it, as on a bed.
            if (order > behind && (footprint.Overlaps(person) || footprint.CompareDepth(person) < 0))
            {
                behind = order;
            }
        }

        return behind + 1 + Math.Clamp((int)((place.X + place.Y - Farthest) * StepsOfTile), 0, Step - 2);
    }
}
