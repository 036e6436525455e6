namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>A list among other things that scroll together: it takes the room that all its elements need.</summary>
public sealed class RecyclingContainer : RecyclingView, IMeasured, ILateUpdating
{
    private UiNode? viewport;

    /// <summary>That of the scroll view around it, where no other is set.</summary>
    public override UiNode Viewport => viewport ??= Node.GetInAncestors<ScrollView>()?.Viewport ?? (UiNode)Node;

    public override UiNode Content => (UiNode)Node;

    public void SetViewport(UiNode window) => viewport = window;

    public LayoutWish GetWish(Axis axis) => LayoutWish.Exactly(Content.Size[(int)axis]);

    public void LateUpdate()
    {
        UpdateSize();
        OnViewChanged();
    }

    /// <summary>What is still shown belongs to the old data.</summary>
    protected override void OnDataChanged() => UpdateSize();

    protected override void Activated()
    {
        UpdateSize();
        base.Activated();
    }

    private void UpdateSize()
    {
        var size = LayoutController?.GetListSize(Data) ?? Vector2.Zero;
        if (Content.Size != size)
        {
            Content.Size = size;
        }
    }
}
