namespace Pelorin.UI.Popups;

/// <summary>
/// The cream card that all popups are made of. A popup puts its things on it from top to bottom; the card grows with them.
/// </summary>
public sealed class PopupFrame : PopupSection
{
    public const float Width = 920;

    public const float Padding = 56;

    /// <summary>Between the things on the card.</summary>
    public const float Spacing = 40;

    /// <summary>From the card's upper edge to what lies below the ribbon.</summary>
    private const float RibbonRoom = 170;

    private readonly CardPages pages;
    private readonly UiNode panel;
    private readonly CardHead head;
    private readonly CardPlacement placement;

    private PopupFrame(UiNode card)
        : base(card)
    {
        panel = AddLoose("panel", Find("panels/popup")).Stretch();
        panel.Get<Image>()!.CatchesTaps = true;
        head = new(panel);
        pages = card.Add(new CardPages(head) { Margins = new(Padding), Spacing = Spacing, Alignment = new(0.5f) });
        card.Add(new SizeFitter { FitHeight = true });
        placement = card.Parent!.Add(new CardPlacement(card, pages));
    }

    /// <summary>Puts a popup together, up to the point where it can be shown.</summary>
    public static Node Build<T>() where T : PopupBase, new() => Build(new T());

    public static Node Build(PopupBase popup)
    {
        var node = new UiNode(popup.GetType().Name).Stretch();
        node.Add(popup);
        var stage = new UiNode("stage", node) { Size = Vector2.Zero };
        var card = new UiNode("card", stage) { Size = new(Width, 400), AnchoredPosition = Vector2.Zero };
        PopupMotion.AddTo(popup, card);
        popup.BuildLayout(new PopupFrame(card));
        return node;
    }

    /// <summary>For a popup that lets the player see what it is about.</summary>
    public void StandAtBottom() => placement.IsAtBottom = true;

    /// <summary>For a popup whose things stand free before the game.</summary>
    public void RemovePanel() => panel.Destroy();

    /// <summary>In a wide window, what comes from now on stands beside what is there already. Another turn leads back.</summary>
    /// <returns>Inactive, it changes nothing.</returns>
    public UiNode TurnPage() => pages.Turn();

    /// <summary>The ribbon across the upper edge, with the popup's name.</summary>
    public Label AddRibbon(ButtonColor color = ButtonColor.Coral) =>
        AddRibbon(color.ToString().ToLowerInvariant(), Looks.OutlineOf(color));

    /// <param name="look">Such as "purple".</param>
    /// <param name="outline">Of the letters.</param>
    public Label AddRibbon(string look, Color outline)
    {
        pages.Margins = pages.Margins with { Top = RibbonRoom };
        var ribbon = AddToHead("ribbon", Find("ribbons/arched-" + look), Vector2.Zero);
        var text = new UiNode("text", ribbon) { Size = new(580, 110) };
        text.AnchorTo(ribbon.Pivot.X, ribbon.Pivot.Y).AnchoredPosition = new(0, -4);
        return text.Add(new Label
        {
            Style = new() { Size = 80, BottomColor = Color.FromHex("#FFF3D2"), Outline = outline },
            SmallestSize = 40,
            Bend = 20,
        });
    }

    /// <summary>The cross in the upper right corner.</summary>
    public Button AddCloseButton(Action clicked)
    {
        var button = Looks.RoundButton(ButtonColor.Coral).Build(Card, "close", new(120));
        button.Node.Add(new LayoutElement { IsIgnored = true });
        ((UiNode)button.Node).AnchorTo(1, 1).AnchoredPosition = new(-22, -14);
        Icon.AddTo(button.Face, "close", inset: 8);
        PLButton.AddTo(button);
        button.Clicked += clicked;
        return button;
    }

    /// <summary>Something that lies on the card, or reaches over its edge, without taking room there.</summary>
    public UiNode AddLoose(string name, Sprite? sprite, Vector2 anchor = default, Vector2 position = default)
    {
        var node = new UiNode(name, Card) { Pivot = sprite?.Pivot ?? new(0.5f) };
        node.Add(new LayoutElement { IsIgnored = true });
        node.Add(new Image(sprite)).TakeNaturalSize();
        node.AnchorTo(anchor.X, anchor.Y).AnchoredPosition = position;
        return node;
    }

    /// <summary>Something behind the card, by its place from the middle of the upper edge.</summary>
    public void PutBehind(UiNode thing, Vector2 position)
    {
        thing.Parent = Card;
        thing.GetOrAdd<LayoutElement>().IsIgnored = true;
        thing.AnchorTo(0.5f, 1).AnchoredPosition = position;
        thing.MoveToBack();
    }

    /// <summary>Somebody looks over the card's upper edge, and reaches as high above it as is said.</summary>
    public void AddFigure(UiNode figure, Vector2 position, float height)
    {
        head.Add(figure, height);
        figure.AnchoredPosition = position;
    }

    /// <summary>The dog looks over the ribbon.</summary>
    public UiNode AddDog(string eyes, string muzzle)
    {
        var dog = new UiNode("dog", Card);
        DogHead.Build(dog, 100, eyes, muzzle);
        AddFigure(dog, new(0, -234), height: 390);
        return dog;
    }

    /// <summary>The dog holds on to the ribbon, which has to be there already.</summary>
    public UiNode[] AddPaws() => [.. new[] { -210, 210 }.Select(x => AddToHead("paw", Find("dog-paw"), new(x, 88)))];

    private UiNode AddToHead(string name, Sprite? sprite, Vector2 position)
    {
        var node = AddLoose(name, sprite, new(0.5f, 1), position);
        node.Parent = head.Front;
        return node;
    }

    /// <summary>Dr. Lina looks over the card and says something.</summary>
    public Puppet AddVet(out Label speech) => AddSpeaker(CharacterId.RivodaCoat, out speech);

    /// <param name="id">Who looks over the card, or stands beside it, and says something.</param>
    /// <param name="speech">The text in the bubble.</param>
    /// <param name="scale">Smaller for who would look out beside the card.</param>
    public Puppet AddSpeaker(CharacterId id, out Label speech, float scale = 1)
    {
        var place = new UiNode("speaker", Card);
        var portrait = new Node("portrait", place);
        var speaker = Cast.BuildPortrait(id, portrait);
        var bubble = AddLoose("speech", Find("panels/speech"), new(0.5f, 1));
        bubble.Size = new(528, 220);
        var tail = new UiNode("tail", bubble) { Pivot = new(1, 0.5f) };
        tail.Add(new Image(Find("panels/speech-tail"))).TakeNaturalSize();
        PutBehind(place, Vector2.Zero);
        placement.Speaker = place.Add(new Speaker(portrait, bubble, tail, scale));
        speech = new UiNode("text", bubble).Stretch(26, 22, 26, 22).Add(new Label
        {
            Style = new() { Size = 47, Weight = FontWeight.Bold, Color = Looks.OnCream, LineHeight = 1.15f },
            SmallestSize = 28,
        });
        return speaker;
    }
}
