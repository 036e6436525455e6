/*
 * Keeps the strip of shelves in step with the selected tab. SelectTab, a tapped header and a
 * finished swipe all go through the TabController, whose event leads to OnTabChanged; that moves
 * the scroll handlers to the new shelf, fills it and slides the strip. PlaceStrip sets the strip's
 * position for jumps, slides and drags alike. Its offset is 0 at rest, negative towards the next
 * shelf and positive towards the one before.
 */
namespace Pelorin.UI.Popups;

/// <summary>The shelves lie side by side on a strip, of which one is seen. Players tap the header of another, or draw it into view.</summary>
public sealed partial class PremiumShopPopup
{
    private const float SlideSeconds = 0.3f;

    /// <summary>In widths of a shelf: who draws it less far aside only had a look.</summary>
    private const float SwipeThreshold = 0.1f;

    /// <summary>Less than can be seen.</summary>
    private const float LeastOffset = 0.0005f;

    private readonly TabController<PremiumShopTabHeader, PremiumShopTabBody> tabController = new();
    private List<TabData> tabs = [];
    private Tween tabChangeTween;
    /// <summary>
    /// Where the strip rests for the selected tab, in widths of the window. With four tabs and
    /// index 1 they are -1 and 3, so the strip is four windows wide and its second quarter is in
    /// view.
    /// </summary>
    private float tabBodiesContainerAnchorMin;
    private float tabBodiesContainerAnchorMax;
    private float horizontalScrollOffset;

    public void SelectTab(int tabId)
    {
        var index = GetTabIndexById(tabId);
        // An id without a shelf changes nothing, while None is passed on as -1.
        if (index >= 0 || tabId == (int)PremiumShopPopupTabId.None)
        {
            tabController.SelectTab(index);
        }
    }

    /// <returns>-1 where there is none.</returns>
    public int GetTabIndexById(int tabId) => tabs.FindIndex(tab => tab.Id == tabId);

    protected override void Initialize()
    {
        // Handlers run in the order they were added, so the headers change before the strip does.
        tabController.EventTabChanged += tabController.SetHeadersOnChanged;
        tabController.EventTabChanged += OnTabChanged;
    }

    private void SetupTabs(List<TabData> newTabs)
    {
        tabs = newTabs;
        tabController.ClearTabs();
        tabHeaders.DestroyChildren();
        tabBodies.DestroyChildren();
        for (var i = 0; i < tabs.Count; i++)
        {
            var header = PremiumShopTabHeader.Build(tabHeaders, "TabHeader_" + tabs[i].Header);
            header.Setup(i, tabs[i].Header, tabs[i].Icon);
            header.EventClick += tabController.SelectTab;
            var body = PremiumShopTabBody.Build(tabBodies, "TabBody_" + tabs[i].Header);
            // With four tabs the third takes 0.5 to 0.75 of the strip. The cast keeps the division
            // from dropping the fraction.
            body.RectTransform.AnchorMin = new((float)i / tabs.Count, 0);
            body.RectTransform.AnchorMax = new((i + 1f) / tabs.Count, 1);
            body.RectTransform.SizeDelta = body.RectTransform.AnchoredPosition = Vector2.Zero;
            tabs[i].Container = body.Container;
            tabController.AddTab(header, body);
        }

        tabChangeBlocker.Active = false;
        (tabBodiesContainerAnchorMin, tabBodiesContainerAnchorMax) = (0, tabs.Count);
        // It reaches into the container of every tab, so it must wait until the loop has set them.
        PlaceStrip(0);
    }

    private void SetupItemsForTab(int index)
    {
        // Places at once what the coroutine of the opening hasn't placed yet. Both check the same
        // flag, so the coroutine skips a shelf filled here.
        while (!tabs[index].AreItemsSetup)
        {
            tabs[index].PlaceNextItem(this);
        }
    }

    private void OnTabChanged(int oldIndex, int newIndex)
    {
        // A slide still running would go on calling PlaceStrip with offsets meant for the former
        // tab.
        tabChangeTween.Kill();
        if (oldIndex >= 0)
        {
            // Only the selected shelf may move the strip, so the one left behind loses its
            // handlers.
            var left = tabController.GetBody(oldIndex);
            left.OnScrollRectMoved -= OnTabBodyScrollChanged;
            left.ScrollRect.EventEndDrag -= OnTabBodyScrollEnded;
        }

        if (newIndex < 0)
        {
            ResetScroll(except: newIndex);
            return;
        }

        var next = tabController.GetBody(newIndex);
        next.OnScrollRectMoved += OnTabBodyScrollChanged;
        next.ScrollRect.EventEndDrag += OnTabBodyScrollEnded;
        SetupItemsForTab(newIndex);
        (tabBodiesContainerAnchorMin, tabBodiesContainerAnchorMax) = (-newIndex, tabs.Count - newIndex);
        topGradient.Alpha = 0;
        // The first selection has no shelf to slide from, so the strip is placed straight away.
        if (oldIndex < 0)
        {
            PlaceStrip(0);
        }
        else
        {
            SlideStrip(newIndex);
        }
    }

    private void SlideStrip(int newIndex)
    {
        ResetScroll(except: -1);
        // While the blocker is active, OnTabBodyScrollChanged leaves the strip to the tween.
        tabChangeBlocker.Active = true;
        // The slide starts where the strip is now, so a drag goes on without a jump. With the
        // strip at -1.3 and a new rest of -2, it runs from 0.7 to 0.
        var away = tabBodies.AnchorMin.X - tabBodiesContainerAnchorMin;
        tabChangeTween = Tween.Between(tabBodies, away, 0, SlideSeconds, PlaceStrip).AddKill(() =>
        {
            tabChangeBlocker.Active = false;
            ResetScroll(except: newIndex);
        });
    }

    /// <param name="offset">From where the selected shelf is in view, in widths of a shelf.</param>
    private void PlaceStrip(float offset)
    {
        horizontalScrollOffset = offset;
        tabBodies.AnchorMin = new(offset + tabBodiesContainerAnchorMin, 0);
        tabBodies.AnchorMax = new(offset + tabBodiesContainerAnchorMax, 1);
        HideUnseenItems();
    }

    private void OnTabBodyScrollChanged(PremiumShopTabBody body)
    {
        // A normalized height of 1 is the top; the small margin keeps the shade away there despite
        // rounding.
        topGradient.Alpha = body.ScrollRect.NormalizedPosition.Y < 0.999f ? 1 : 0;
        if (!tabChangeBlocker.Active)
        {
            // A container drawn 84 to the left, at a width of 840, gives an offset of -0.1.
            PlaceStrip(body.Container.AnchoredPosition.X / body.Container.Width);
            body.Shift(horizontalScrollOffset);
        }
    }

    private void OnTabBodyScrollEnded()
    {
        var selected = tabController.SelectedTabIndex;
        // At -0.12 on tab 1 the target is 2, at 0.12 it is 0, and in between the tab stays. Beyond
        // the first or last shelf the target is out of range and dropped.
        var target = selected + (horizontalScrollOffset <= -SwipeThreshold ? 1 : horizontalScrollOffset >= SwipeThreshold ? -1 : 0);
        if (target >= 0 && target < tabs.Count)
        {
            tabController.SelectTab(target);
        }
    }

    /// <summary>
    /// An index that no tab has, such as -1, resets them all.
    /// </summary>
    private void ResetScroll(int except)
    {
        for (var i = 0; i < tabController.TabCount; i++)
        {
            if (i != except)
            {
                tabController.GetBody(i).ResetScroll();
            }
        }
    }

    /// <summary>At rest, so that nobody gets to the other shelves with the keys.</summary>
    private void HideUnseenItems()
    {
        for (var i = 0; i < tabs.Count; i++)
        {
            // While the strip is off its rest, neighbours may be in view and stay active. A shelf
            // not yet filled stays active too, and SetupOtherItems calls this again once all are
            // filled.
            tabs[i].Container.Active = i == tabController.SelectedTabIndex || MathF.Abs(horizontalScrollOffset) > LeastOffset || !tabs[i].AreItemsSetup;
        }
    }
}
