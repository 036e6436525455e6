/*
 * Derives one side of the node from the other, or both from the parent. All of it happens in the
 * vertical pass, when the widths are settled.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Keeps the relation of its node's width to its height.</summary>
public sealed class AspectFitter : LayoutPart, IFitsItself
{
    public AspectMode Mode
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get;
        set => Change(ref field, value);
    } = 1;

    public void Fit(Axis axis)
    {
        // A ratio of zero or less gives no usable size, so the node is left as it is.
        if (axis == Axis.Horizontal || Ratio <= 0)
        {
            return;
        }

        var node = (UiNode)Node;
        switch (Mode)
        {
            case AspectMode.HeightFollowsWidth:
                node.FitLength(Axis.Vertical, node.Width / Ratio);
                break;
            case AspectMode.WidthFollowsHeight:
                node.FitLength(Axis.Horizontal, node.Height * Ratio);
                break;
            case AspectMode.InsideParent:
            case AspectMode.AroundParent:
                FitToParent(node);
                break;
            default:
                throw new InvalidOperationException($"{Mode} is no way to keep an aspect.");
        }
    }

    /// <summary>Stays tied to all of the parent, so that it hears when that changes its size.</summary>
    private void FitToParent(UiNode node)
    {
        if (node.Parent is not UiNode parent)
        {
            return;
        }

        var isWider = parent.Width > parent.Height * Ratio;
        // For a parent of 300 by 100 and a ratio of 2, inside gives 200 by 100 and around gives
        // 300 by 150.
        var size = isWider == (Mode == AspectMode.InsideParent)
            ? new Vector2(parent.Height * Ratio, parent.Height)
            : new Vector2(parent.Width, parent.Width / Ratio);
        node.AnchorMin = Vector2.Zero;
        node.AnchorMax = Vector2.One;
        // Makes up for the pivot, so that the node is centred. With its pivot at the left, 200 in
        // a parent of 300 moves by -0.5 * -100 = 50.
        node.AnchoredPosition = (node.Pivot - new Vector2(0.5f)) * (size - parent.Size);
        node.FitLength(Axis.Horizontal, size.X);
        node.FitLength(Axis.Vertical, size.Y);
    }
}
