/*
 * Builds the popup's controls once and fills them with the looks of the current thing. BuildLayout
 * has to run first, because it sets the fields that the rest of the class uses without a null
 * check. ShowLooks then rebuilds pages, items and dots for the thing and ends with ShowPage and
 * ShowSelection, which only recolour or toggle what is there. After that, a swipe leads to
 * ShowPage and a tapped look to ShowSelection.
 */
namespace Pelorin.UI.Popups;

public sealed partial class DecisionPopup
{
    private static readonly Color DotOfPage = Color.FromHex("#38B8AB");
    private static readonly Color OtherDots = Color.FromHex("#E5CFA8");

    private readonly List<DecisionItem> items = [];
    private PageSwiper pages = null!;
    private PLButton placeButton = null!;
    private Button cancelButton = null!;
    private Button leftButton = null!;
    private Button rightButton = null!;
    private PopupSection dots = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.StandAtBottom();
        pages = PageSwiper.Build(frame.Card, new(PopupFrame.Width - 112, 250));

        // Above the pages, whose edge it overlaps.
        cancelButton = frame.AddCloseButton(OnClickClose);
        leftButton = AddArrow(frame, "arrow-left", 0, () => pages.OnSwipe(SwipeTrigger.Left));
        rightButton = AddArrow(frame, "arrow-right", 1, () => pages.OnSwipe(SwipeTrigger.Right));
        dots = frame.AddRow(spacing: 18);
        pages.SwipeDetected += _ => ShowPage();
        placeButton = frame.AddMainButton(OnPlaceButtonClicked);
    }

    private static Button AddArrow(PopupFrame frame, string icon, float side, Action clicked)
    {
        var button = frame.Looks.RoundButton(ButtonColor.Teal).Build(frame.Card, icon, new(110));
        // Keeps the arrow out of the card's layout, so that its anchor places it at the left (0)
        // or right (1) edge.
        button.Node.Add(new LayoutElement { IsIgnored = true });
        ((UiNode)button.Node).AnchorTo(side, 0.62f).AnchoredPosition = Vector2.Zero;
        Icon.AddTo(button.Face, icon, inset: 6);
        PLButton.AddTo(button);
        button.Clicked += clicked;
        return button;
    }

    private void ShowLooks()
    {
        pages.Clear();
        items.Clear();
        // Seven choices make pages of 3, 3 and 1. SignOf rather than PriceOf is used, so that a
        // bought look still shows its currency.
        foreach (var looks in Thing.Choices.Chunk(NumberPerPage))
        {
            var page = pages.AddPage();
            page.Add(new HorizontalGroup { Spacing = 34, Alignment = new(0.5f) });
            items.AddRange(looks.Select(id => DecisionItem.Build(new(page), Thing, id, SignOf(id), HandleNewSelection)));
        }

        // With one page or none there is nothing to swipe to, so the arrows and dots go as well.
        pages.Locked = pages.PageCount <= 1;
        leftButton.Node.Active = rightButton.Node.Active = dots.Card.Active = !pages.Locked;
        dots.Card.DestroyChildren();
        for (var page = 0; page < pages.PageCount; page++)
        {
            dots.AddPicture(new(26), Art.Find("effects/dot"));
        }

        ShowPage();
        ShowSelection();
    }

    /// <summary>One dot for each page.</summary>
    private void ShowPage()
    {
        // A dot's index among the children is its page number, so this row must hold nothing but
        // dots.
        foreach (var (page, dot) in dots.Card.Children.Index())
        {
            dot.Get<Image>()!.Color = page == pages.CurrentPage ? DotOfPage : OtherDots;
        }
    }

    private void ShowSelection()
    {
        foreach (var item in items)
        {
            item.ToggleSelected(selectedId);
        }

        // An id of 0 means that nothing is chosen yet.
        placeButton.Button.Interactable = selectedId != 0;
    }

    /// <summary>A moment for the player to enjoy it.</summary>
    private void Celebrate()
    {
        Spotlight.Celebrate(Thing);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.StarReceive, SoundBus.SFX, volume: 0.8f);
    }
}
