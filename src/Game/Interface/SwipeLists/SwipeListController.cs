/*
 * Turns button clicks into scroll targets for a swipe list and shows where the list stands.
 * Created ties the buttons to the OnMove methods, which go through Goto to the list. Nothing is
 * told back: LateUpdate reads the list anew in each frame and sets dots and buttons from it.
 */
namespace Vostrel.Ui.Lists;

/// <summary>Buttons and dots for the pages of a swipe list.</summary>
public sealed class SwipeListController : Component, ILateUpdating
{
    private readonly List<Image> dots = [];

    public required EndlessSwipeList SwipeList { get; set; }

    /// <summary>The dots stand side by side about its middle.</summary>
    public UiNode? PageMarkers { get; init; }

    public float DotDistance { get; init; } = 34;

    public ScrollMode ScrollMode { get; init; }

    public Button? BtnPageFirst { get; init; }

    public Button? BtnPageLeft { get; init; }

    public Button? BtnPageRight { get; init; }

    public Button? BtnPageLast { get; init; }

    /// <summary>Buttons that lead nowhere disappear.</summary>
    public bool RemoveInactiveButtons { get; init; } = true;

    public bool RemoveInactiveMinMaxButtons { get; init; } = true;

    public void OnMovePageFirst() => Goto(0);

    public void OnMovePageLeft() => Goto(Current - 1);

    public void OnMovePageRight() => Goto(Current + 1);

    /// <summary>
    /// By items the list itself pulls the last cell back to its furthest place of rest, unless it
    /// is endless.
    /// </summary>
    public void OnMovePageLast() => Goto(ScrollMode == ScrollMode.Item ? SwipeList.ItemCount - 1 : Last);

    public void LateUpdate()
    {
        ShowDots();
        // An endless list has no end to mark, so its buttons stay as they are.
        if (!SwipeList.Endless)
        {
            Show(BtnPageFirst, Current > 0, RemoveInactiveMinMaxButtons);
            Show(BtnPageLeft, Current > 0, RemoveInactiveButtons);
            Show(BtnPageRight, Current < Last, RemoveInactiveButtons);
            Show(BtnPageLast, Current < Last, RemoveInactiveMinMaxButtons);
        }
    }

    protected override void Created()
    {
        BtnPageFirst?.Clicked += OnMovePageFirst;
        BtnPageLeft?.Clicked += OnMovePageLeft;
        BtnPageRight?.Clicked += OnMovePageRight;
        BtnPageLast?.Clicked += OnMovePageLast;
    }

    private int Current => ScrollMode == ScrollMode.Item ? SwipeList.Item : SwipeList.Page;

    /// <summary>
    /// With 12 cells and 5 to a page it is 7, which shows cells 7 to 11. With fewer cells than a
    /// page it is negative, and nothing leads on.
    /// </summary>
    private int Last => ScrollMode == ScrollMode.Item ? SwipeList.ItemCount - SwipeList.ItemsPerPage : SwipeList.PageCount - 1;

    private static void Show(Button? button, bool leadsOn, bool disappears)
    {
        button?.Interactable = leadsOn;
        button?.Node.Active = leadsOn || !disappears;
    }

    private void Goto(int place)
    {
        if (ScrollMode == ScrollMode.Item)
        {
            SwipeList.GotoItem(place);
        }
        else
        {
            SwipeList.GotoPage(place);
        }
    }

    private void ShowDots()
    {
        // An empty list still counts one page and so gets one dot.
        if (PageMarkers != null && dots.Count != SwipeList.PageCount)
        {
            RebuildDots(PageMarkers);
        }

        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Color = i == SwipeList.Page ? Looks.Accent : Color.FromHex("#D9B98C");
        }
    }

    private void RebuildDots(UiNode markers)
    {
        // Everything below the markers goes, so the node must hold nothing but dots.
        markers.DestroyChildren();
        dots.Clear();
        for (var i = 0; i < SwipeList.PageCount; i++)
        {
            // Three pages give -34, 0 and 34 at the default distance, four give -51, -17, 17 and
            // 51.
            var dot = markers.Place("dot", (i - (SwipeList.PageCount - 1) / 2f) * DotDistance, 0, 18, 18);
            dots.Add(dot.Add(new Image(Art.Find("interface/controls/knob"))));
        }
    }
}
