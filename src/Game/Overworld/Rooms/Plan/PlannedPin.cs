namespace Pelorin.Overworld;

/// <summary>Where a task is offered.</summary>
public readonly record struct PlannedPin(int Cutscene, Vector2 Position);
