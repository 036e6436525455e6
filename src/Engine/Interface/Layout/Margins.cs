namespace Vostrel.Engine.Interface;

/// <summary>Room that is kept free along the edges.</summary>
public readonly record struct Margins(float Left, float Bottom, float Right, float Top)
{
    public Margins(float all)
        : this(all, all, all, all)
    {
    }

    /// <summary>What comes before the first child: left, or top.</summary>
    internal float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Bottom + Top;
}
