namespace Vostrel.Engine.Interface;

/// <summary>Overrules what its node asks of the group around it, value by value.</summary>
public sealed class LayoutElement : LayoutPart
{
    /// <summary>The group leaves this node where it is.</summary>
    public bool IsIgnored
    {
        get;
        set => Change(ref field, value);
    }

    public float? MinimumWidth
    {
        get;
        set => Change(ref field, value);
    }

    public float? PreferredWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The share of the width that is left over.</summary>
    public float? FlexibleWidth
    {
        get;
        set => Change(ref field, value);
    }

    public float? MinimumHeight
    {
        get;
        set => Change(ref field, value);
    }

    public float? PreferredHeight
    {
        get;
        set => Change(ref field, value);
    }

    public float? FlexibleHeight
    {
        get;
        set => Change(ref field, value);
    }

    protected internal override void Deactivated() => MarkForLayout();

    internal LayoutWish Overrule(LayoutWish wish, Axis axis) => axis == Axis.Horizontal
        ? Overrule(wish, MinimumWidth, PreferredWidth, FlexibleWidth)
        : Overrule(wish, MinimumHeight, PreferredHeight, FlexibleHeight);

    private static LayoutWish Overrule(LayoutWish wish, float? minimum, float? preferred, float? flexible)
    {
        var least = minimum ?? Math.Min(wish.Minimum, preferred ?? wish.Minimum);
        return new(least, Math.Max(least, preferred ?? wish.Preferred), flexible ?? wish.Flexible);
    }
}
