namespace Vostrel.Ui.DragAndDrop;

/// <summary>Can be dragged onto a target. It stays where it is; a picture of it follows the pointer.</summary>
public class DragDropItem : Component, IDragHandler
{
    private IDropTarget? currentDropTarget;
    private PointerEvent? drag;

    /// <summary>Let go after a drag, whether or not anything there takes it.</summary>
    public event Action<DragDropItem, PointerEvent>? EventDropped;

    /// <summary>The canvas on which the picture moves.</summary>
    public required UiNode DragDropRoot { get; init; }

    public required Func<Sprite?> Picture { get; init; }

    public Vector2 PictureSize { get; init; } = new(120);

    /// <summary>Units that the pointer has to go first.</summary>
    public float DragDropThreshold { get; init; } = 20;

    public bool AllowHorizontalDrag { get; init; } = true;

    public bool AllowVerticalDrag { get; init; } = true;

    public DragDropHandle? DragPointer { get; private set; }

    /// <summary>Who drags doesn't click.</summary>
    public virtual void OnDragBegin(PointerEvent pointer) => pointer.CanClick = false;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (DragPointer == null && WayOf(pointer).Length() >= DragDropThreshold)
        {
            StartDrag(pointer);
        }

        Track(pointer);
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        if (DragPointer == null)
        {
            return;
        }

        var target = currentDropTarget;
        DestroyHandle();
        if (pointer.IsDragging)
        {
            EventDropped?.Invoke(this, pointer);
        }

        target?.OnDropped(this, pointer);
    }

    protected virtual void StartDrag(PointerEvent pointer)
    {
        var node = new UiNode("dragged", DragDropRoot) { Size = PictureSize };
        node.Add(new Image(Picture()) { KeepsAspect = true, Alpha = 0.85f });
        DragPointer = node.Add(new DragDropHandle());
        DragPointer.MoveTo(pointer.Position);
    }

    /// <summary>How far the pointer has gone, as far as that counts.</summary>
    protected virtual Vector2 WayOf(PointerEvent pointer) =>
        (pointer.Position - pointer.PressPosition) * new Vector2(AllowHorizontalDrag ? 1 : 0, AllowVerticalDrag ? 1 : 0);

    protected override void Deactivated() => DestroyHandle();

    private void Track(PointerEvent pointer)
    {
        if (DragPointer == null)
        {
            return;
        }

        drag = pointer;
        DragPointer.MoveTo(pointer.Position);
        var target = pointer.Hit?.Node.GetInAncestors<IDropTarget>();
        if (target != currentDropTarget)
        {
            Leave();
            currentDropTarget = target;
            target?.OnPointerEnter(this, pointer);
        }
    }

    private void Leave()
    {
        var target = currentDropTarget;
        currentDropTarget = null;
        target?.OnPointerExit(this, drag!);
    }

    private void DestroyHandle()
    {
        Leave();
        DragPointer?.Node.Destroy();
        DragPointer = null;
    }
}
