namespace Vostrel.Engine.Interface;

/// <summary>A scrolled content along one axis: where it begins, seen from the viewport's edge, and the lengths of both.</summary>
internal readonly record struct ScrollExtent(Axis Axis, float Start, float Length, float Room)
{
    private const float Stretchiness = 0.55f;

    public bool IsLonger => Length > Room;

    public float SeenPart => IsLonger ? Room / Length : 1;

    /// <summary>0 at the left end or the bottom, 1 at the other.</summary>
    public float Normalized => IsLonger ? -Start / (Length - Room) : Axis == Axis.Horizontal ? 0 : 1;

    /// <summary>How far the content has to go back so that nothing empty is seen. A short one lies at the left or at the top.</summary>
    public float Excess
    {
        get
        {
            var toEnd = Room - Length - Start;
            if (!IsLonger)
            {
                return Axis == Axis.Horizontal ? -Start : toEnd;
            }

            return Start > 0 ? -Start : Math.Max(0, toEnd);
        }
    }

    public static ScrollExtent Of(UiNode content, UiNode viewport, Axis axis)
    {
        var along = (int)axis;
        var rectangle = content.Rectangle;
        var view = viewport.Rectangle;
        var scale = content.LocalScale[along];
        var start = content.LocalPosition[along] + rectangle.Min[along] * scale - view.Min[along];
        return new(axis, start, rectangle.Size[along] * scale, view.Size[along]);
    }

    public float StepTo(float normalized) => IsLonger ? -Start - normalized * (Length - Room) : 0;

    /// <summary>What is left of a step of the pointer: the further the content would be dragged out, the less it follows.</summary>
    public float Resist(float step, ScrollLimit limit)
    {
        var excess = limit == ScrollLimit.None ? 0 : (this with { Start = Start + step }).Excess;
        if (excess == 0 || limit == ScrollLimit.Hard)
        {
            return step + excess;
        }

        var stretched = Room * (1 - 1 / (MathF.Abs(excess) * Stretchiness / Room + 1));
        return step + excess - MathF.CopySign(stretched, excess);
    }
}
