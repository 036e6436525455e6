/*
 * Builds the nodes of the storyline popup and moves them about. BuildLayout makes them once, and
 * the other methods fill, place and animate them for the step that is shown. A beginning uses
 * ShowIntro, then FlyFeather, and FlyToTaskBoard on closing; the end of a section uses
 * ShowLootbox, then FlyLootbox. The order within each pair matters, because the flight measures or
 * hides what the method before it has set up.
 */
namespace Pelorin.UI.Popups;

public sealed partial class StorylinePopup
{
    private const float FlightSeconds = 0.6f;
    private const float LootboxSize = 104;

    /// <summary>Where the task board is while a cutscene hides it, and where it comes to take the story.</summary>
    private static readonly Vector2 BoardAway = new(-412, -160);
    /// <summary>
    /// Counted from the middle of the popup's lower edge, to which BuildLayout anchors the board.
    /// FlyToTaskBoard works out the goal of the picture from the same value, so that the two meet.
    /// </summary>
    private static readonly Vector2 BoardHere = new(0, 330);

    private Label titleText = null!;
    private Label introText = null!;
    private Label hint = null!;
    private Image introIcon = null!;
    private UiNode bannerPlace = null!;
    private UiNode introPanel = null!;
    private UiNode feather = null!;
    private UiNode lootbox = null!;
    private UiNode lootboxOnBanner = null!;
    private UiNode taskBoard = null!;
    private ParticleSystem impact = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon(ButtonColor.Purple);
        bannerPlace = frame.AddColumn().Card;
        var intro = frame.AddColumn(spacing: 24);
        introPanel = intro.Card;
        introIcon = AddMedal(intro.Card);
        introText = intro.AddText(64, FontWeight.ExtraBold);
        hint = frame.AddText(40);
        feather = AddFlying(frame, "effects/feather", new(150));
        // It has no sprite yet, because the picture depends on the storyline; ShowLootbox sets it.
        lootbox = AddFlying(frame, null, new(220));
        taskBoard = new UiNode("task board", Node) { Size = new(230), Active = false };
        taskBoard.AnchorTo(0.5f, 0).Add(new Image(Art.Find("interface/plates/teal")) { KeepsAspect = true });
        new UiNode("star", taskBoard).Stretch(24).Add(new Image(Art.Find("currency/star")) { KeepsAspect = true });
        impact = Sparkles.Build(new UiNode("impact", taskBoard), count: 26, reach: 1.8f);
    }

    /// <summary>As on the task board, where the story is found from now on.</summary>
    private static Image AddMedal(UiNode column)
    {
        var medal = new UiNode("medal", column) { Size = new(310) };
        new UiNode("glow", medal).Stretch(-230).Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFC94A") });
        new UiNode("plate", medal).Stretch().Add(new Image(Art.Find("storylines/medal")));
        return new UiNode("picture", medal).Stretch(52).Add(new Image { KeepsAspect = true });
    }

    private static UiNode AddFlying(PopupFrame frame, string? sprite, Vector2 size)
    {
        var node = new UiNode("flying", frame.Card) { Size = size, Active = false };
        // Keeps the layout of the card from placing the node, which would undo the positions that
        // the flights set.
        node.Add(new LayoutElement { IsIgnored = true });
        node.Add(new Image(sprite == null ? null : Art.Find(sprite)) { KeepsAspect = true });
        return node;
    }

    private void ShowIntro()
    {
        var look = StorylineLook.Of(Data.Storyline);
        introIcon.Sprite = look.Icon;
        // FlyToTaskBoard leaves the icon at 0.35, which must not last into the next opening.
        introIcon.Alpha = 1;
        introText.Text = LocaUtilities.GetTranslation($"popup_storylines_name_{Data.Storyline.ArtKey}");
        introText.Style = introText.Style with { Color = look.FontColor };
        // The text is set but hidden, so FlyFeather can measure it before it uncovers the letters.
        introText.VisibleLetters = 0;
    }

    /// <summary>Writes the name of the storyline.</summary>
    private Tween FlyFeather()
    {
        // A name 400 wide takes the feather from -200 to 200 around the middle of the label, 40
        // above it.
        var half = new Vector2(introText.TextSize.X / 2, 0);
        feather.Active = true;
        feather.Position = introText.Node.ToWorldPoint(-half + new Vector2(0, 40));
        feather.LocalRotation = 20;
        // After the punch of the medal, the feather and the letters run for the same 0.9 seconds
        // with the same ease, so the writing keeps up with the feather. Rounding up shows a letter
        // as soon as its share begins: a count of 3.2 shows four. The last step puts the scale
        // back to one, or the feather would stay at zero size the next time.
        return new Sequence(Node)
            .Append(introIcon.Node.PunchScale(0.2f, 0.4f, vibrato: 4))
            .Append(feather.MoveTo(introText.Node.ToWorldPoint(half + new Vector2(0, 40)), 0.9f).SetEase(Ease.InOutSine))
            .Join(Tween.Between(Node, 0, introText.LetterCount, 0.9f, count => introText.VisibleLetters = (int)MathF.Ceiling(count)).SetEase(Ease.InOutSine))
            .Join(feather.PunchRotation(18, 0.9f, vibrato: 7))
            .Append(feather.ScaleTo(0, 0.25f).SetEase(Ease.InBack))
            .Append(() => (feather.Active, feather.LocalScale) = (false, Vector2.One));
    }

    /// <summary>The board comes, takes the picture of the story, and goes back to its place.</summary>
    private void FlyToTaskBoard(Action taken)
    {
        // The hint may still be fading in from ShowHint, and two fades would pull at the same
        // alpha.
        Runtime.Tweens.KillAll(hint);
        hint.FadeTo(0, 0.2f);
        taskBoard.Active = true;
        taskBoard.AnchoredPosition = BoardAway;
        taskBoard.LocalScale = Vector2.Zero;
        // A copy flies, as a child of the popup and not of the medal, while the icon itself stays
        // behind, dimmed.
        var picture = new UiNode("flying", Node) { Size = new(206), Position = introIcon.Node.Position };
        picture.Add(new Image(introIcon.Sprite) { KeepsAspect = true });
        introIcon.Alpha = 0.35f;
        // Local points count from the middle of the popup, so its lower edge is at minus half the
        // height. With a height of 1920 the goal is at -960 + 330 = -630, where the board comes to
        // rest.
        var goal = Node.ToWorldPoint(new(0, -((UiNode)Node).Height / 2 + BoardHere.Y));
        var start = picture.Position;
        // The board arrives after 0.5 seconds; the picture leaves at 0.15 and lands at 0.65, so
        // the board is there to take it. It is then squashed and stretched for 0.37 seconds before
        // taken is called, and only after that does it leave.
        new Sequence(Node)
            .Append(taskBoard.MoveAnchoredTo(BoardHere, 0.5f).SetEase(Ease.OutCubic))
            .Join(taskBoard.ScaleTo(1, 0.5f).SetEase(Ease.OutBack))
            .Insert(0.15f, picture.MoveAlongCurve(goal, start + new Vector2(2.5f, 2), goal + new Vector2(2, 3), 0.5f).SetEase(Ease.InSine))
            .Insert(0.15f, picture.ScaleTo(0.5f, 0.5f))
            .Append(picture.Destroy)
            .Append(impact.Play)
            .Append(taskBoard.ScaleTo(new Vector2(1.2f, 0.8f), 0.1f))
            .Append(taskBoard.ScaleTo(new Vector2(0.92f, 1.1f), 0.12f))
            .Append(taskBoard.ScaleTo(1, 0.15f))
            .Append(taken)
            .Append(taskBoard.MoveAnchoredTo(BoardAway, 0.3f).SetEase(Ease.InCubic));
    }

    /// <summary>What the section ends with.</summary>
    private void ShowLootbox(Node banner)
    {
        var picture = Art.Find("Sprites/RewardIcons/" + Data.Storyline.LootboxTypeString);
        lootbox.Get<Image>()!.Sprite = picture;
        // A child of the banner, so it goes when OnBeforeOpen destroys the banner.
        lootboxOnBanner = new("lootbox", banner) { Size = new(LootboxSize) };
        lootboxOnBanner.AnchorTo(1, 1).AnchoredPosition = new(-64, -54);
        lootboxOnBanner.Add(new Image(picture) { KeepsAspect = true });
    }

    /// <summary>Out of the banner and up, where the box comes from that the player opens.</summary>
    private Tween FlyLootbox()
    {
        lootboxOnBanner.Active = false;
        lootbox.Active = true;
        lootbox.Position = lootboxOnBanner.Position;
        // Starts at the size of the box on the banner, 104 / 220 or about 0.47, so that the swap
        // of the two is not seen.
        lootbox.LocalScale = new(LootboxSize / lootbox.Height);
        // The goal is 1.5 * 220 = 330 above the upper edge. At the final scale of 3 half the box
        // is 330 high too, so it has just left the popup when it is switched off.
        var (start, end) = (lootbox.Position, Node.ToWorldPoint(new(0, ((UiNode)Node).Height / 2 + 1.5f * lootbox.Height)));
        return new Sequence(lootbox)
            .Append(lootbox.MoveAlongCurve(end, start + new Vector2(3, 4), end + new Vector2(2, 2), FlightSeconds))
            .Join(lootbox.ScaleTo(3, FlightSeconds))
            .Append(() => lootbox.Active = false);
    }

    private void ShowHint() => hint.FadeTo(1, 0.8f).SetEase(Ease.InOutCubic);
}
