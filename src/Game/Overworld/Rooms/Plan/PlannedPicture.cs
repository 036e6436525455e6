namespace Pelorin.Overworld;

/// <summary>A picture that never changes.</summary>
/// <param name="Sprite">Its asset key.</param>
/// <param name="Footprint">Where it stands; none for what hangs on walls or lies flat.</param>
public sealed record PlannedPicture(string Sprite, Vector2 Position, int Order, bool IsMirrored, Footprint? Footprint);
