namespace Vostrel.Ui.Lists;

/// <summary>The cells, and the window through which they are seen.</summary>
public sealed partial class EndlessSwipeList
{
    private readonly List<UiNode> cells = [];

    public required Vector2 Cellsize
    {
        get;
        set
        {
            field = value;
            FitWindow();
        }
    }

    /// <summary>Between two pages, in units.</summary>
    public float PagePadding { get; init; }

    /// <summary>Room behind the last cell, in units.</summary>
    public float ContentPadding { get; init; }

    /// <summary>The window becomes as wide as a page. Without it a page holds what can be seen in the window.</summary>
    public bool AutoSize { get; init; }

    /// <summary>With <see cref="AutoSize"/>: fewer cells than a page holds make it smaller.</summary>
    public bool AutoShrink { get; init; }

    public int ItemsPerPage
    {
        get => AutoSize ? field : Math.Max(1, (int)MathF.Ceiling(Width / CellWidth - 0.01f));
        init;
    } = 5;

    /// <summary>Along the list, in units.</summary>
    public float CellWidth => Cellsize[(int)Axis];

    public float Width => Window.Size[(int)Axis];

    private UiNode Window => Content.Get<ClipArea>() != null ? Content : (UiNode)Node;

    private SwipeTrack Track => new(CellWidth, PagePadding, ItemsPerPage);

    private bool IsEndless => Endless && ItemCount > ItemsPerPage;

    /// <summary>Whole pages end with empty places.</summary>
    private int PaddedItemCount => Math.Max(SnapMode == SnapMode.Page ? PageCount * ItemsPerPage : ItemCount, ItemsPerPage);

    /// <summary>The furthest place of rest, from which the last cell can be seen whole.</summary>
    private float Last => SnapMode == SnapMode.Page
        ? PaddedItemCount - ItemsPerPage
        : Math.Max(0, Track.ItemAt(Track.WayTo(ItemCount - 1) + CellWidth + ContentPadding - Width));

    /// <summary>After cells were exchanged, or to make the window fit again.</summary>
    public void UpdateList()
    {
        cells.Clear();
        cells.AddRange(Content.Children.OfType<UiNode>());
        FitWindow();
        position = IsEndless ? position : Math.Clamp(position, 0, Last);
        EventChildcountChanged?.Invoke();
    }

    protected override void Created()
    {
        if (AutoSize && Window.Get<ClipArea>() == null && Window.Get<LayoutElement>() == null)
        {
            Window.Add<ClipArea>();
        }
    }

    private void CountCells()
    {
        if (Content.Children.Count != cells.Count
            || cells.Count > 0 && Content.Children[0] != cells[0]
            || cells.Exists(static cell => !cell.IsAlive))
        {
            UpdateList();
        }
    }

    private void FitWindow()
    {
        if (!AutoSize || cells.Count == 0)
        {
            return;
        }

        var isSmaller = AutoShrink && ItemCount <= ItemsPerPage;
        var size = Cellsize;
        size[(int)Axis] *= isSmaller ? ItemCount : ItemsPerPage;
        size[(int)Axis] += isSmaller ? ContentPadding : 0;
        if (Window.Get<LayoutElement>() is { } element)
        {
            (element.MinimumWidth, element.MinimumHeight) = (size.X, size.Y);
        }
        else
        {
            Window.Size = size;
        }
    }

    /// <summary>Only cells that can be seen are active.</summary>
    private void LayOut()
    {
        var (track, start) = (Track, Track.WayTo(position));
        var middle = position + (ItemsPerPage - 1) / 2f;
        for (var i = 0; i < cells.Count; i++)
        {
            var place = IsEndless ? i + MathF.Round((middle - i) / PaddedItemCount) * PaddedItemCount : i;
            var way = track.WayTo(place) - start;
            cells[i].Active = way > -CellWidth && way < Width;
            var fromMiddle = (way + (CellWidth - Width) / 2) * Heading;
            cells[i].AnchoredPosition = Axis == Axis.Horizontal ? new(fromMiddle, 0) : new(0, fromMiddle);
        }
    }
}
