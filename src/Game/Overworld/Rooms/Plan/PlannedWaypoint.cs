namespace Pelorin.Overworld;

/// <param name="IsCutscenesOnly">Nobody strolls there.</param>
public sealed record PlannedWaypoint(int Id, Vector2 Position, IReadOnlyList<int> Neighbours, bool IsCutscenesOnly);
