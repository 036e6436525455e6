namespace Vostrel.Engine.Input;

/// <summary>One finger on the screen, or the mouse while its primary button is held. Numbers start at 0.</summary>
public readonly record struct Touch(int Number, TouchPhase Phase, Vector2 Position, Vector2 Movement);
