namespace Vostrel.Engine.Interface;

public partial class UiNode
{
    private Vector2 askedSize = new(100);

    /// <summary>The size that was set last, whatever a group has made of it since.</summary>
    internal Vector2 AskedSize => Vector2.Max(askedSize, Vector2.Zero);

    internal bool AwaitsLayout { get; set; }

    /// <summary>
    /// What this node or its content needs has changed: the groups and fitters around it work anew before the next
    /// picture, or as soon as somebody reads a place or size below them.
    /// </summary>
    public void MarkForLayout() => Runtime.CurrentOrNone?.Arranger.Mark(this);

    /// <summary>Puts the rectangle at a distance from the parent's top left corner, along one axis.</summary>
    internal void PlaceFromTopLeft(Axis axis, float start, float length)
    {
        var along = (int)axis;
        var anchor = axis == Axis.Horizontal ? 0 : 1;
        var position = axis == Axis.Horizontal
            ? start + length * pivot.X
            : -start - length * (1 - pivot.Y);
        if (anchorMin[along] == anchor && anchorMax[along] == anchor
            && sizeDelta[along] == length && anchoredPosition[along] == position)
        {
            return;
        }

        var resized = Size[along] != length;
        anchorMin[along] = anchorMax[along] = anchor;
        anchoredPosition[along] = position;
        sizeDelta[along] = length;
        InvalidatePlacement();
        if (resized)
        {
            TellOfNewSize();
        }
    }

    /// <summary>Gives the rectangle a length along one axis, with its anchors as they are.</summary>
    internal void FitLength(Axis axis, float length)
    {
        var along = (int)axis;
        var change = length - Size[along];
        if (change != 0)
        {
            sizeDelta[along] += change;
            InvalidatePlacement();
            TellOfNewSize();
        }
    }

    protected override void OnChildrenChanged() => MarkIfArranged();

    protected override void OnParentChanged()
    {
        if (anchorMin != anchorMax)
        {
            TellOfNewSize();
        }
    }

    internal void SpoilPlacement() => InvalidatePlacement();

    private void FinishLayout()
    {
        if (Runtime.CurrentOrNone is { Arranger.HasWork: true } runtime)
        {
            runtime.Arranger.Finish(this);
        }
    }

    /// <summary>
    /// Only a group on its parent, or a fitter of its own, moves a node. So it costs no layout to put something into a
    /// row of a list that is being built.
    /// </summary>
    private void FinishPlacement()
    {
        if (Runtime.CurrentOrNone is { Arranger.HasWork: true }
            && (Parent is UiNode parent && Arranger.IsArranged(parent) || Get<AspectFitter>() != null))
        {
            FinishLayout();
        }
    }

    private void OnResized()
    {
        InvalidatePlacement();
        TellOfNewSize();
        (Parent as UiNode)?.MarkIfArranged();
    }

    /// <summary>Groups and fitters depend on the size of their own node, also where that follows the parent's.</summary>
    private void TellOfNewSize()
    {
        MarkIfArranged();
        foreach (var child in ChildList)
        {
            if (child is UiNode node && node.anchorMin != node.anchorMax)
            {
                node.TellOfNewSize();
            }
        }
    }

    private void MarkIfArranged()
    {
        if (ActiveInHierarchy && Arranger.IsArranged(this))
        {
            MarkForLayout();
        }
    }
}
