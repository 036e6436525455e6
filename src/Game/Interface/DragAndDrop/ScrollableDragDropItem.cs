namespace Vostrel.Ui.DragAndDrop;

/// <summary>An item of a swipe list: along the list a drag scrolls, across it or after a rest it takes the item out.</summary>
public sealed class ScrollableDragDropItem : DragDropItem
{
    private double pressTime;

    public required EndlessSwipeList Scrollable { get; init; }

    /// <summary>Seconds for which it has to be held still. 0 switches that off.</summary>
    public float AutoDragTimer { get; init; } = 0.4f;

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        if (AutoDragTimer > 0 && Clock.RealNow - pressTime > AutoDragTimer)
        {
            StartDrag(pointer);
        }
        else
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

    public override void OnDragPossible(PointerEvent pointer)
    {
        pressTime = Clock.RealNow;
        Scrollable.OnPress(pointer);
    }

    protected override void StartDrag(PointerEvent pointer)
    {
        Scrollable.OnDragEnd(pointer);
        base.StartDrag(pointer);
    }
}
