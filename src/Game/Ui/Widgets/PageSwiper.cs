/*
 * Slides a strip of equally wide pages behind a clipping window. A drag shifts the strip directly;
 * on release OnDragEnd may change CurrentPage through OnSwipe, and LateUpdate then springs the
 * strip to that page. Build has to create the component, because it sets the strip that nearly
 * everything here uses.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Assets.Scripts.UI;

/// <summary>Shows one of several pages, which lie side by side. The player swipes from one to the next.</summary>
public sealed class PageSwiper : Component, IDragHandler, ILateUpdating
{
    /// <summary>A shorter way is no swipe.</summary>
    private const float NextPageThreshold = 20;

    private const float SpringSeconds = 0.1f;

    /// <summary>Things that grow beyond their page are still seen.</summary>
    private const float Overhang = 30;

    private UiNode strip = null!;
    private float velocity;
    private bool isDragged;

    /// <summary>Another page comes into view.</summary>
    public event Action<SwipeTrigger>? SwipeDetected;

    /// <summary>The page stays, whatever the player does. Calls from code still turn it.</summary>
    public bool Locked { get; set; }

    public int CurrentPage { get; private set; }

    public int PageCount => strip.Children.Count;

    private UiNode View => (UiNode)Node;

    /// <summary>
    /// A later page means a strip further left: with a view 600 wide, page 2 rests at -1200.
    /// </summary>
    private float Target => -CurrentPage * View.Width;

    public static PageSwiper Build(Node parent, Vector2 size)
    {
        var view = new UiNode("pages", parent) { Size = size };
        var window = new UiNode("window", view).Stretch(-Overhang);
        window.Add<ClipArea>();
        window.Add<TapZone>();
        return view.Add(new PageSwiper { strip = new UiNode("strip", window) { Size = size } });
    }

    public void Clear()
    {
        strip.DestroyChildren();
        CurrentPage = 0;
        // Otherwise the next spring would start with the speed left over from the old pages.
        velocity = 0;
        strip.AnchoredPosition = Vector2.Zero;
    }

    public UiNode AddPage()
    {
        // PageCount is read before the new page joins the strip, so the first lands at 0 and the
        // third at twice the width.
        var place = new Vector2(PageCount * View.Width, 0);
        return new("page", strip) { Size = View.Size, AnchoredPosition = place };
    }

    public void OnSwipe(SwipeTrigger trigger)
    {
        var page = CurrentPage + trigger switch
        {
            SwipeTrigger.Right => 1,
            SwipeTrigger.Left => -1,
            _ => 0,
        };
        // Past either end nothing changes and no event is raised; LateUpdate just pulls the strip
        // back.
        if (page != CurrentPage && page >= 0 && page < PageCount)
        {
            CurrentPage = page;
            SwipeDetected?.Invoke(trigger);
        }
    }

    /// <summary>
    /// Locked is read only here, so locking during a drag doesn't stop that drag.
    /// </summary>
    public void OnDragBegin(PointerEvent pointer) => isDragged = !Locked;

    public void OnDrag(PointerEvent pointer)
    {
        if (isDragged)
        {
            strip.AnchoredPosition += new Vector2(pointer.Movement.X, 0);
        }
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        // A drag from x 300 to 250 gives -50: the strip went left, so the page on the right comes.
        // Exactly 20 is not enough.
        var way = pointer.Position.X - pointer.PressPosition.X;
        if (isDragged && MathF.Abs(way) > NextPageThreshold)
        {
            OnSwipe(way < 0 ? SwipeTrigger.Right : SwipeTrigger.Left);
        }

        isDragged = false;
    }

    public void LateUpdate()
    {
        if (!isDragged && strip.AnchoredPosition.X != Target)
        {
            var x = SpringMotion.Step(strip.AnchoredPosition.X, Target, ref velocity, SpringSeconds, Clock.RealDelta);
            // Within half a unit the strip lands exactly on Target, which ends the stepping
            // through the test above.
            strip.AnchoredPosition = new(MathF.Abs(x - Target) < 0.5f ? Target : x, 0);
        }
    }

    /// <summary>
    /// A flag left set would hold the spring back after the component becomes active again.
    /// </summary>
    protected override void Deactivated() => isDragged = false;
}
