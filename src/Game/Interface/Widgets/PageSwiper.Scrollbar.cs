namespace Assets.Scripts.UI;

/// <summary>A bar may show which page is seen, and turn the pages.</summary>
public sealed partial class PageSwiper
{
    private const float FadesPerSecond = 2;

    public Scrollbar? Scrollbar
    {
        get;
        set
        {
            field?.Changed -= ScrollTo;
            field = value;
            field?.Changed += ScrollTo;
            ShowOnScrollbar();
        }
    }

    /// <summary>The bar is seen only while the pages move.</summary>
    public bool FadeScrollbar { get; set; }

    /// <summary>0 shows the first page, 1 the last. Pages come to rest on the nearest one.</summary>
    public float NormalizedPosition
    {
        get => PageCount > 1 ? Offset / Step / (PageCount - 1) : 0;
        set
        {
            JumpToPage((int)MathF.Round(value * (PageCount - 1)));
            Offset = value * (PageCount - 1) * Step;
        }
    }

    /// <summary>A bar that stands begins at the bottom, pages at the top.</summary>
    private float FromBar(float value) => Axis == Axis.Horizontal ? value : 1 - value;

    private void ScrollTo(float value) => NormalizedPosition = FromBar(value);

    private void ShowOnScrollbar()
    {
        if (PageCount > 1)
        {
            Scrollbar?.SetSilently(FromBar(NormalizedPosition), 1f / PageCount);
        }
    }

    private void FadeScrollbarWithMotion()
    {
        if (Scrollbar == null || !FadeScrollbar)
        {
            return;
        }

        var isNeeded = PageCount > 1 && (isDragged || Offset != Target || Scrollbar.State == ControlState.Pressed);
        var group = Scrollbar.Node.GetOrAdd<GroupAlpha>();
        group.Alpha = Math.Clamp(group.Alpha + (isNeeded ? 1 : -1) * FadesPerSecond * Clock.RealDelta, 0, 1);
        Scrollbar.Node.Active = group.Alpha > 0;
    }
}
