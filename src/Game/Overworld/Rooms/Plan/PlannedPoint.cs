/*
 * Pairs an id with a place, for RoomPlan's camera and effect points.
 */
namespace Pelorin.Overworld;

public readonly record struct PlannedPoint(int Id, Vector2 Position);
