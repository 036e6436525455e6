namespace Pelorin.Overworld;

/// <param name="Number">Which picture of a floor belongs here: this, divided by their number, leaves its place among them.</param>
public readonly record struct PlannedTile(Vector2 Position, int Number);
