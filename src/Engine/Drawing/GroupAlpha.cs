namespace Vostrel.Engine.Drawing;

/// <summary>Makes what is shown on its node and below more or less transparent, all of it together.</summary>
public sealed class GroupAlpha : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>With those further up, which fade it as well.</summary>
    internal float Total => Outer == null ? Alpha : Alpha * Outer.Total;

    internal GroupAlpha? Outer { get; set; }
}
