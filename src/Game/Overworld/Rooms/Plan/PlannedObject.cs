namespace Pelorin.Overworld;

/// <summary>A thing that the player can renovate. Its looks and its order are in its row of the sheet.</summary>
/// <param name="State">Shown until it is changed for the first time.</param>
/// <param name="Footprint">Where it stands; none for what hangs on walls or lies flat.</param>
public sealed record PlannedObject(int ConfigId, string Name, Vector2 Position, PLAssetState State, int ClickPriority, Footprint? Footprint);
