namespace Vostrel.Ui.DragAndDrop;

/// <summary>An item of a swipe list: along the list a drag scrolls. Dragged across it, or held still for a while, the item comes out.</summary>
public sealed class ScrollableDragDropItem : DragDropItem, IPressHandler, IUpdating
{
    private PointerEvent? press;
    private double pressTime;

    public required EndlessSwipeList Scrollable { get; init; }

    /// <summary>Seconds for which it has to be held still. 0 switches that off.</summary>
    public float AutoDragTimer { get; init; } = 0.4f;

    public void OnPress(PointerEvent pointer)
    {
        (press, pressTime) = (pointer, Clock.RealNow);
        Scrollable.OnPress(pointer);
    }

    public void Update()
    {
        if (press is { IsDragging: false } && DragPointer == null && AutoDragTimer > 0 && Clock.RealNow - pressTime > AutoDragTimer)
        {
            StartDrag(press);
        }
    }

    /// <summary>Who has held it still and lets it go again has dragged it nowhere.</summary>
    public void OnRelease(PointerEvent pointer)
    {
        press = null;
        if (!pointer.IsDragging)
        {
            OnDragEnd(pointer);
        }
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        if (DragPointer == null)
        {
            Scrollable.OnDragBegin(pointer);
        }
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (DragPointer == null)
        {
            Scrollable.OnDrag(pointer);
        }

        base.OnDrag(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (DragPointer == null)
        {
            Scrollable.OnDragEnd(pointer);
        }

        base.OnDragEnd(pointer);
    }

    /// <summary>Along the list the item follows the pointer.</summary>
    protected override Vector2 WayOf(PointerEvent pointer)
    {
        var way = base.WayOf(pointer);
        way[(int)Scrollable.Axis] = 0;
        return way;
    }

    protected override void StartDrag(PointerEvent pointer)
    {
        Scrollable.OnDragEnd(pointer);
        base.StartDrag(pointer);
    }

    /// <summary>Its list was swiped on until nothing of it was left to see, so that nobody tells of the release.</summary>
    protected override void Deactivated()
    {
        base.Deactivated();
        if (press != null)
        {
            Scrollable.OnDragEnd(press);
            press = null;
        }
    }
}
