namespace Assets.Scripts.UI;

/// <summary>Shows one of several pages, which lie side by side or below each other. The player swipes from one to the next.</summary>
public sealed partial class PageSwiper : Component, IDragHandler, ILateUpdating
{
    /// <summary>A shorter way is no swipe.</summary>
    private const float NextPageThreshold = 20;

    private const float SpringSeconds = 0.1f;

    /// <summary>Things that grow beyond their page are still seen. The next page begins behind that.</summary>
    private const float Overhang = 30;

    private UiNode strip = null!;
    private float velocity;
    private bool isDragged;
    private bool isLocked;

    /// <summary>Another page comes into view.</summary>
    public event Action<SwipeTrigger>? SwipeDetected;

    public Axis Axis { get; private init; }

    /// <summary>The page stays, whatever the player does. Calls from code still turn it.</summary>
    public bool Locked
    {
        get => isLocked || Blocked || InputDisable;
        set => isLocked = value;
    }

    /// <summary>Locks it, too, for as long as something lies over it.</summary>
    public bool Blocked { get; set; }

    /// <summary>Locks it, too, for as long as the player is led by the hand.</summary>
    public bool InputDisable { get; set; }

    public int CurrentPage { get; private set; }

    public int PageCount => strip.Children.Count;

    /// <summary>Nothing leads to a page before this one.</summary>
    public int FirstPage { get; set; }

    /// <summary>Nothing leads to a page behind this one.</summary>
    public int LastPage
    {
        get => Math.Min(field, PageCount - 1);
        set;
    } = int.MaxValue;

    /// <summary>The pages move so far that a finger may not hit what it aims at.</summary>
    public bool IsGliding => MathF.Abs(Offset - Target) > NextPageThreshold;

    private UiNode View => (UiNode)Node;

    /// <summary>How far all pages move from one to the next.</summary>
    private float Step => Axis == Axis.Horizontal ? -View.Width - Overhang : View.Height + Overhang;

    private float Target => CurrentPage * Step;

    private float Offset
    {
        get => strip.AnchoredPosition[(int)Axis];
        set
        {
            strip.AnchoredPosition = Along(value);
            ShowOnScrollbar();
        }
    }

    public static PageSwiper Build(Node parent, Vector2 size, Axis axis = Axis.Horizontal)
    {
        var view = new UiNode("pages", parent) { Size = size };
        var window = new UiNode("window", view).Stretch(-Overhang);
        window.Add<ClipArea>();
        window.Add<TapZone>();
        return view.Add(new PageSwiper { Axis = axis, strip = new UiNode("strip", window) { Size = size } });
    }

    public void Clear()
    {
        strip.DestroyChildren();
        CurrentPage = 0;
        velocity = 0;
        Offset = 0;
    }

    public UiNode AddPage()
    {
        var place = Along(-PageCount * Step);
        var page = new UiNode("page", strip) { Size = View.Size, AnchoredPosition = place };
        ShowOnScrollbar();
        return page;
    }

    public void OnSwipe(SwipeTrigger trigger)
    {
        var (back, onwards) = Axis == Axis.Horizontal ? (SwipeTrigger.Left, SwipeTrigger.Right) : (SwipeTrigger.Up, SwipeTrigger.Down);
        var page = CurrentPage + (trigger == onwards ? 1 : trigger == back ? -1 : 0);
        if (page != CurrentPage && page >= FirstPage && page <= LastPage)
        {
            CurrentPage = page;
            SwipeDetected?.Invoke(trigger);
        }
    }

    /// <summary>The page is there at once, and nobody is told.</summary>
    public void JumpToPage(int page)
    {
        CurrentPage = Math.Max(FirstPage, Math.Min(page, LastPage));
        velocity = 0;
        Offset = Target;
    }

    public void OnDragBegin(PointerEvent pointer) => isDragged = !Locked;

    public void OnDrag(PointerEvent pointer)
    {
        if (isDragged)
        {
            Offset += pointer.Movement[(int)Axis];
        }
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        var way = (pointer.Position - pointer.PressPosition)[(int)Axis];
        if (isDragged && MathF.Abs(way) > NextPageThreshold)
        {
            OnSwipe(Axis == Axis.Horizontal
                ? way < 0 ? SwipeTrigger.Right : SwipeTrigger.Left
                : way < 0 ? SwipeTrigger.Up : SwipeTrigger.Down);
        }

        isDragged = false;
    }

    public void LateUpdate()
    {
        isDragged &= !Locked;
        if (!isDragged && Offset != Target)
        {
            var offset = SpringMotion.Step(Offset, Target, ref velocity, SpringSeconds, Clock.RealDelta);
            Offset = MathF.Abs(offset - Target) < 0.5f ? Target : offset;
        }

        FadeScrollbarWithMotion();
    }

    protected override void Deactivated() => isDragged = false;

    private Vector2 Along(float way) => Axis == Axis.Horizontal ? new(way, 0) : new(0, way);
}
