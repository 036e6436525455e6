namespace Vostrel.Ui.Lists;

/// <summary>Buttons and dots for the pages of a swipe list.</summary>
public sealed class SwipeListController : Component, ILateUpdating
{
    private const float DotDistance = 34;

    private readonly List<Image> dots = [];

    public required EndlessSwipeList SwipeList { get; init; }

    /// <summary>The dots stand side by side about its middle.</summary>
    public required UiNode PageMarkers { get; init; }

    public Button? BtnPageLeft { get; init; }

    public Button? BtnPageRight { get; init; }

    public void OnMovePageFirst() => SwipeList.GotoPage(0);

    public void OnMovePageLeft() => SwipeList.GotoPage(SwipeList.Page - 1);

    public void OnMovePageRight() => SwipeList.GotoPage(SwipeList.Page + 1);

    public void OnMovePageLast() => SwipeList.GotoPage(SwipeList.PageCount - 1);

    public void LateUpdate()
    {
        if (dots.Count != SwipeList.PageCount)
        {
            RebuildDots();
        }

        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Color = i == SwipeList.Page ? Looks.Accent : Color.FromHex("#D9B98C");
        }

        if (!SwipeList.Endless)
        {
            BtnPageLeft?.Interactable = SwipeList.Page > 0;
            BtnPageRight?.Interactable = SwipeList.Page < SwipeList.PageCount - 1;
        }
    }

    protected override void Created()
    {
        BtnPageLeft?.Clicked += OnMovePageLeft;
        BtnPageRight?.Clicked += OnMovePageRight;
    }

    private void RebuildDots()
    {
        PageMarkers.DestroyChildren();
        dots.Clear();
        for (var i = 0; i < SwipeList.PageCount; i++)
        {
            var dot = PageMarkers.Place("dot", (i - (SwipeList.PageCount - 1) / 2f) * DotDistance, 0, 18, 18);
            dots.Add(dot.Add(new Image(Art.Find("interface/controls/knob"))));
        }
    }
}
