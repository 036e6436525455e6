/*
 * Builds the nodes of the season popup and writes the season's state into them. BuildLayout has to
 * run first, since it and its helpers AddProgress and AddList assign the fields that the rest
 * relies on. ShowTexts is then called on opening, and ShowProgress on each UpdateDisplay. The rows
 * are not made here: the generator on the list's node builds them for the data that UpdateDisplay
 * hands over.
 */
namespace Pelorin.UI.Popups;

public sealed partial class SeasonpassPopup
{
    private const float ListWidth = PopupFrame.Width - 112;
    private const float ListHeight = 840;

    private SeasonDress dress = null!;
    private RecyclingScrollList list = null!;
    private SeasonpassPopupScrollBlocker scrollBlocker = null!;
    /// <summary>
    /// Counts whole ranks along the list, while the small one runs from 0 to 1 within the next
    /// rank.
    /// </summary>
    private Slider levelProgressBigSlider = null!;
    private Slider levelProgressSmallSlider = null!;
    private Label levelProgressSmallText = null!;
    private PLButton levelUpButton = null!;
    private UiNode nextRank = null!;
    private PLButton buyPremiumButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dress = new(frame, scale: 0.8f);
        frame.AddCloseButton(OnClickClose);
        AddProgress(frame);
        frame.TurnPage();
        AddList(frame);
        frame.TurnPage();
        buyPremiumButton = frame.AddMainButton(BuyPremiumTrack);
        buyPremiumButton.Button.Face!.Place("basket", -272, 8, 160, 160).Add(new Image(Art.Find("seasons/basket")) { KeepsAspect = true });
        ((UiNode)buyPremiumButton.Button.Caption!.Node).Stretch(76, 0, 24, 0);
    }

    private void AddProgress(PopupFrame frame)
    {
        var row = new UiNode("progress", frame.Card) { Size = new(ListWidth, 150) };
        var (track, small) = AddBar(row.Place("points", -69, 20, 458, 66), Axis.Horizontal);
        levelProgressSmallSlider = small;
        levelProgressSmallText = new UiNode("text", track).Stretch(70, 0, 20, 0).Add(
            new Label { Style = new() { Size = 42, Outline = Looks.OnCream }, SmallestSize = 24, Wraps = false });
        // Added after the bar, so that it covers the bar's left end: it reaches to x = -249 and
        // the bar begins at -298. The text's inset of 70 keeps the numbers clear of those 49
        // units.
        var currency = row.Place("points of the season", -322, 12, 146, 146).Add(new Image { KeepsAspect = true });
        currency.Node.Add(new SeasonpassSingleSpriteSetter("currency"));

        levelUpButton = new PopupSection(row.Place("next", 290, 0, 220, 150)).AddButton(ButtonColor.Teal, OpenLevelupPopup, new(220, 150), textShare: 0.42f);
        nextRank = levelUpButton.Button.Face!.Place("rank", 0, 4, 112, 116);
        // The plate joins the button's face after the caption, so it must go to the back or it
        // would hide the rank's number.
        nextRank.MoveToBack();
        nextRank.Add(new Image(Art.Find("interface/plates/empty")));
        var plus = nextRank.Place("plus", 56, -32, 56, 56);
        plus.Add(new Image(Art.Find("interface/badges/green")));
        Icon.AddTo(plus, "plus", inset: 5);

        var time = row.Place("time", -46, -46, 300, 46);
        time.Add(new Label { Style = new() { Size = 36, Color = Looks.OnCream }, SmallestSize = 20, Wraps = false });
        time.Add(new SeasonpassTimer());
    }

    private void AddList(PopupFrame frame)
    {
        var window = new UiNode("ranks", frame.Card) { Size = new(ListWidth, ListHeight) };
        window.Add<ClipArea>();
        window.Add<TapZone>();
        // Pivot and anchor both sit on the lower edge, so y = 0 shows rank 1 and a negative y
        // brings higher ranks into view. ScrollToRank depends on this.
        var content = new UiNode("list", window) { Size = new(ListWidth, 0), Pivot = new(0.5f, 0) };
        content.AnchorTo(0.5f, 0);

        // It ends in the middle of the last rank, and begins as far below the first one.
        var path = new UiNode("path", content) { AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 1), SizeDelta = new(40, 0) };
        path.AnchoredPosition = new(0, -SeasonpassPopupRow.Height / 2);
        levelProgressBigSlider = AddBar(path, Axis.Vertical).Slider;
        window.Add(new ScrollView { Content = content });
        window.Add(new VerticalListLayoutController { ElementWidth = ListWidth, ElementHeight = SeasonpassPopupRow.Height });
        window.Add(new SeasonpassPopupRowGenerator());
        list = window.Add(new RecyclingScrollList());

        for (var edge = 0; edge <= 1; edge++)
        {
            var line = new UiNode("edge", window) { Size = new(ListWidth, 5) };
            line.AnchorTo(0.5f, edge).AnchoredPosition = Vector2.Zero;
            line.Add(new Image(Art.Find("interface/divider")));
        }

        // Made after the list and the edges, so that it lies over them and gets the press that
        // stops the scrolling.
        var blocker = new UiNode("blocker", window).Stretch();
        blocker.Add<TapZone>();
        scrollBlocker = blocker.Add(new SeasonpassPopupScrollBlocker());
    }

    private static (UiNode Track, Slider Slider) AddBar(UiNode node, Axis axis)
    {
        node.Add(new Image(Art.Find("interface/controls/track")));
        // The fill moves inside a node that is inset by 9, which keeps the track's rim visible
        // around it.
        var fill = new UiNode("fill", new UiNode("way", node).Stretch(9)).Stretch();
        fill.Add(new Image(Art.Find("interface/controls/fill-green")));
        return (node, node.Add(new Slider { Axis = axis, Fill = fill, Interactable = false }));
    }

    private void ShowTexts() => buyPremiumButton.Text = LocaUtilities.GetTranslation("popup_seasonpass_activatepremium");

    private void ShowProgress()
    {
        var (reached, isAtTop) = (Season.UnlockedLevels, Season.HasMaxLevel);
        var (towards, required) = (Season.PointsTowardsNextLevel, Season.PointsRequiredForNextLevel);
        // At the top there is no next rank to divide by. The cast comes before the division, as
        // whole numbers would give 0 until the rank is full.
        var share = isAtTop ? 0 : (float)towards / required;
        buyPremiumButton.Node.Parent!.Active = !Season.HasPurchasedTrack(SeasonpassTrack.Diamond);
        levelUpButton.Text = isAtTop ? "MAX" : $"{reached + 1}";
        levelUpButton.Button.Interactable = nextRank.Active = !isAtTop;
        levelProgressSmallText.Text = isAtTop ? "MAX" : $"{towards}/{required}";
        levelProgressSmallSlider.Value = isAtTop ? 1 : share;
        // At least 1, so that a season without ranks still leaves the slider a range.
        levelProgressBigSlider.Maximum = Math.Max(1, Season.MaxTier);
        // With 3 ranks reached and 20 of 50 points this is 3.4. The path starts half a row below
        // the list, so a value of 3 ends at 3 * 300 - 150 = 750, the middle of the third row.
        levelProgressBigSlider.Value = reached + share;
    }
}
