namespace Vostrel.Engine.Interface;

/// <summary>Which way a gauge grows as it fills. The round ones start at the top.</summary>
public enum FillDirection
{
    ToRight,
    ToLeft,
    Up,
    Down,
    Clockwise,
    CounterClockwise,
}
