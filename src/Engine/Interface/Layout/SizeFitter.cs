namespace Vostrel.Engine.Interface;

/// <summary>Makes its node as large as its content prefers: a text, or the group on the same node.</summary>
public sealed class SizeFitter : LayoutPart, IFitsItself
{
    public bool FitWidth { get; set; }

    public bool FitHeight { get; set; }

    public void Fit(Axis axis)
    {
        if (axis == Axis.Horizontal ? FitWidth : FitHeight)
        {
            var node = (UiNode)Node;
            node.FitLength(axis, LayoutWish.Of(node, axis).Preferred);
        }
    }
}
