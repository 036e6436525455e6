namespace Vostrel.Ui.Lists;

/// <summary>
/// A strip of cells of one size that the player swipes. It glides on, comes to rest on whole cells or pages, and may begin anew
/// behind its end.
/// </summary>
public sealed class EndlessSwipeList : Component, IPressHandler, IDragHandler, ILateUpdating
{
    /// <summary>Cells a second: slower ones look for their place of rest.</summary>
    private const float SlowestGlide = 0.25f;

    /// <summary>How much of a pull beyond the ends is followed.</summary>
    private const float Resistance = 0.35f;

    private readonly List<UiNode> cells = [];
    private float position;
    private float velocity;
    private float? target;
    private bool isDragged;
    private int shownItem = -1;
    private int shownPage = -1;

    /// <summary>It has come to where it was sent.</summary>
    public event Action? EventAutoScrollFinished;

    public event Action? EventPageChanged;

    public event Action? EventItemChanged;

    public event Action? EventChildcountChanged;

    /// <summary>Its children are the cells.</summary>
    public required UiNode Content { get; init; }

    public Axis Axis { get; init; } = Axis.Horizontal;

    /// <summary>Along the list, in units.</summary>
    public required float CellWidth { get; init; }

    public int ItemsPerPage { get; init; } = 1;

    public SnapMode SnapMode { get; init; } = SnapMode.Item;

    public bool Endless { get; init; }

    /// <summary>How much of its speed it loses in a second.</summary>
    public float Damping { get; init; } = 3;

    public float AutoScrollVelocity { get; init; } = 8;

    public int ItemCount => cells.Count;

    public int PageCount => Math.Max(1, (ItemCount + ItemsPerPage - 1) / ItemsPerPage);

    public int Item => ItemCount == 0 ? 0 : Wrap((int)MathF.Round(position), ItemCount);

    public int Page => Math.Clamp(Wrap((int)MathF.Floor(position + ItemsPerPage / 2f), Math.Max(1, ItemCount)) / ItemsPerPage, 0, PageCount - 1);

    public bool IsScrolling => isDragged || target != null || MathF.Abs(velocity) > 0.01f;

    private bool IsEndless => Endless && ItemCount > ItemsPerPage;

    private float Last => Math.Max(0, ItemCount - ItemsPerPage);

    public void GotoItem(int item) => ScrollTo(item);

    public void GotoPage(int page) => ScrollTo(page * ItemsPerPage);

    public void Stop()
    {
        velocity = 0;
        target = FindRest();
    }

    public void OnPress(PointerEvent pointer)
    {
        velocity = 0;
        target = null;
    }

    public void OnRelease(PointerEvent pointer) => target ??= isDragged ? null : FindRest();

    public void OnDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        target = null;
    }

    public void OnDrag(PointerEvent pointer)
    {
        var step = -pointer.Movement[(int)Axis] / CellWidth * (Axis == Axis.Horizontal ? 1 : -1);
        var isBeyond = !IsEndless && (position < 0 && step < 0 || position > Last && step > 0);
        position += isBeyond ? step * Resistance : step;
        velocity = Clock.RealDelta > 0 ? (velocity + step / Clock.RealDelta) / 2 : 0;
    }

    public void OnDragEnd(PointerEvent pointer) => isDragged = false;

    public void LateUpdate()
    {
        CountCells();
        if (ItemCount == 0)
        {
            return;
        }

        if (!isDragged)
        {
            Move(Clock.RealDelta);
        }

        LayOut();
        Report();
    }

    private static int Wrap(int number, int count) => (number % count + count) % count;

    private void CountCells()
    {
        if (Content.Children.Count == cells.Count && (cells.Count == 0 || Content.Children[0] == cells[0]))
        {
            return;
        }

        cells.Clear();
        cells.AddRange(Content.Children.OfType<UiNode>());
        position = Math.Clamp(position, 0, Last);
        EventChildcountChanged?.Invoke();
    }

    /// <summary>An endless one takes the shorter way round.</summary>
    private void ScrollTo(int item)
    {
        var wanted = IsEndless ? item : Math.Clamp(item, 0, Last);
        if (IsEndless)
        {
            wanted += MathF.Round((position - wanted) / ItemCount) * ItemCount;
        }

        velocity = 0;
        target = wanted;
    }

    private void Move(float seconds)
    {
        if (target is { } place)
        {
            position += (place - position) * Math.Min(1, AutoScrollVelocity * seconds);
            if (MathF.Abs(place - position) < 0.005f)
            {
                position = IsEndless ? (place % ItemCount + ItemCount) % ItemCount : place;
                target = null;
                EventAutoScrollFinished?.Invoke();
            }

            return;
        }

        position += velocity * seconds;
        velocity -= velocity * Math.Min(1, Damping * seconds);
        if (MathF.Abs(velocity) < SlowestGlide || !IsEndless && (position < 0 || position > Last))
        {
            velocity = 0;
            target = FindRest();
        }
    }

    private float? FindRest()
    {
        var rest = SnapMode switch
        {
            SnapMode.Item => MathF.Round(position),
            SnapMode.Page => MathF.Round(position / ItemsPerPage) * ItemsPerPage,
            _ => position,
        };
        rest = IsEndless ? rest : Math.Clamp(rest, 0, Last);
        return MathF.Abs(rest - position) > 0.001f ? rest : null;
    }

    /// <summary>Only cells that can be seen are active.</summary>
    private void LayOut()
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var place = i - position;
            if (IsEndless)
            {
                place -= MathF.Round((place - (ItemsPerPage - 1) / 2f) / ItemCount) * ItemCount;
            }

            cells[i].Active = place > -1 && place < ItemsPerPage;
            var way = (place - (ItemsPerPage - 1) / 2f) * CellWidth;
            cells[i].AnchoredPosition = Axis == Axis.Horizontal ? new(way, 0) : new(0, -way);
        }
    }

    private void Report()
    {
        if (shownItem != Item)
        {
            shownItem = Item;
            EventItemChanged?.Invoke();
        }

        if (shownPage != Page)
        {
            shownPage = Page;
            EventPageChanged?.Invoke();
        }
    }
}
