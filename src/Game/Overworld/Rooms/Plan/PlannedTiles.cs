namespace Pelorin.Overworld;

/// <summary>A floor that the player can renovate.</summary>
/// <param name="Cells">The middle of each tile.</param>
public sealed record PlannedTiles(int ConfigId, string Name, int ClickPriority, IReadOnlyList<PlannedTile> Cells);
