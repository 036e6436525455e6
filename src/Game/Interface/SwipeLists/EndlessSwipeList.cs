namespace Vostrel.Ui.Lists;

/// <summary>
/// A strip of cells of one size that the player swipes. It glides on, comes to rest on whole cells or pages, and may begin anew
/// behind its end.
/// </summary>
public sealed partial class EndlessSwipeList : Component, IPressHandler, IDragHandler, ILateUpdating
{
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

    public ScrollDirection Direction { get; init; }

    public SnapMode SnapMode { get; init; } = SnapMode.Item;

    public bool Endless { get; init; }

    public int ItemCount => cells.Count;

    public int PageCount => Math.Max(1, (ItemCount + ItemsPerPage - 1) / ItemsPerPage);

    public int Item => ItemCount == 0 ? 0 : Wrap((int)MathF.Round(position), PaddedItemCount);

    /// <summary>The end of a list shows its last page, also where that isn't full.</summary>
    public int Page => !IsEndless && position > Last - 0.5f && Last > 0
        ? PageCount - 1
        : Math.Clamp(Wrap((int)MathF.Floor(position + ItemsPerPage / 2f), PaddedItemCount) / ItemsPerPage, 0, PageCount - 1);

    /// <summary>From 0 at the start to 1 behind the end. Setting it scrolls there.</summary>
    public float Position
    {
        get => (target ?? position) / PaddedItemCount;
        set => ScrollTo(value * PaddedItemCount);
    }

    public bool IsScrolling => isDragged || target != null || MathF.Abs(velocity) > 0.01f;

    public void GotoItem(int item) => ScrollTo(SnapMode == SnapMode.Page ? MathF.Floor((float)item / ItemsPerPage) * ItemsPerPage : item);

    public void GotoPage(int page) => ScrollTo(page * ItemsPerPage);

    /// <summary>Where it is, or at the nearest place of rest.</summary>
    public void Stop()
    {
        velocity = 0;
        target = FindRest();
    }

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
