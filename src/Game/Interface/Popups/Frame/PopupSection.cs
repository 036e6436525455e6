namespace Pelorin.UI.Popups;

/// <summary>A part of a popup that takes texts, pictures and buttons, one after the other.</summary>
public class PopupSection
{
    public static readonly Vector2 MainButtonSize = new(560, 180);

    private static readonly Vector2 ButtonSize = new(380, 150);

    protected internal PopupSection(UiNode card) => Card = card;

    public UiNode Card { get; }

    public Looks Looks { get; } = new(Runtime.Current.Platform.Assets);

    /// <summary>Runs over as many lines as it needs.</summary>
    public Label AddText(float size = 46, FontWeight weight = FontWeight.Bold)
    {
        var node = new UiNode("text", Card);
        node.Add(new LayoutElement { FlexibleWidth = 1 });
        return node.Add(new Label { Style = new() { Size = size, Weight = weight, Color = Looks.OnCream } });
    }

    /// <summary>A word between two lines that begins a part of the popup.</summary>
    public Label AddHeading()
    {
        var row = AddRow(spacing: 16);
        AddLine();
        AddPaw();
        var heading = new UiNode("heading", row.Card).Add(new Label { Style = new() { Size = 44, Color = Looks.OnCream }, Wraps = false });
        AddPaw();
        AddLine();
        return heading;

        void AddLine()
        {
            var line = new UiNode("line", row.Card) { Size = new(40, 5) };
            line.Add(new LayoutElement { FlexibleWidth = 1 });
            line.Add(new Image(Find("divider")));
        }

        void AddPaw() => row.AddPicture(new(32), Art.Find("effects/paw")).Color = Color.FromHex("#E2B070");
    }

    /// <summary>One of the family of buttons.</summary>
    /// <param name="color">What kind of way it is: on, aside, out.</param>
    /// <param name="clicked">What it does.</param>
    /// <param name="size">With its edges.</param>
    /// <param name="textShare">Size of its text as a part of its height.</param>
    public PLButton AddButton(ButtonColor color, Action? clicked = null, Vector2? size = null, float textShare = 0.48f)
    {
        var look = Looks.Button(color) with { TextShare = textShare };
        var button = look.Build(Card, color.ToString().ToLowerInvariant(), size ?? ButtonSize, "");
        var made = PLButton.AddTo(button, isMainChoice: color == ButtonColor.Green);
        button.Clicked += clicked;
        return made;
    }

    /// <summary>Only a text, for what hardly anybody is looking for.</summary>
    public PLButton AddQuietButton(Action clicked)
    {
        var look = new ButtonLook { Text = new() { Color = Looks.OnCream with { A = 0.7f }, Weight = FontWeight.SemiBold }, TextShare = 0.5f };
        var button = look.Build(Card, "quiet", new(460, 64), "");
        button.Clicked += clicked;
        return PLButton.AddTo(button);
    }

    /// <summary>The large button at the end, for the one thing that most players want here.</summary>
    public PLButton AddMainButton(Action clicked) => AddMainRow().AddButton(ButtonColor.Green, clicked, MainButtonSize);

    /// <summary>The place of that button, with paw prints on both sides. It is kept also while the button is hidden.</summary>
    public PopupSection AddMainRow()
    {
        var row = AddRow();
        row.Card.Get<LayoutElement>()!.MinimumHeight = MainButtonSize.Y;
        AddPawPrints(row.Card, 0);
        AddPawPrints(row.Card, 1);
        return row;
    }

    public Image AddPicture(Vector2 size, Sprite? sprite = null)
    {
        var node = new UiNode("picture", Card) { Size = size };
        return node.Add(new Image(sprite) { KeepsAspect = true });
    }

    /// <summary>Things side by side.</summary>
    public PopupSection AddRow(float spacing = 32)
    {
        var row = new UiNode("row", Card);
        row.Add(new LayoutElement { FlexibleWidth = 1 });
        row.Add(new HorizontalGroup { Spacing = spacing, Alignment = new(0.5f) });
        return new(row);
    }

    /// <summary>Things below each other, to be shown and hidden as one.</summary>
    public PopupSection AddColumn(float spacing = 40)
    {
        var column = new UiNode("column", Card);
        column.Add(new LayoutElement { FlexibleWidth = 1 });
        column.Add(new VerticalGroup { Spacing = spacing, Alignment = new(0.5f, 1) });
        return new(column);
    }

    /// <summary>Turns while the player has to wait.</summary>
    public UiNode AddSpinner()
    {
        var picture = AddPicture(new(120), Find("spinner"));
        picture.Color = Color.FromHex("#D09A58");
        var spinner = (UiNode)picture.Node;
        spinner.Add<AnimationMachine>().AddState("turning", new Clip(1).Loop().Rotation(spinner, (0, 0), (1, -360, Ease.Linear)));
        return spinner;
    }

    /// <summary>A tray sunk into the card.</summary>
    public PopupSection AddInset(float spacing = 24)
    {
        var inset = new UiNode("inset", Card);
        inset.Add(new Image(Find("panels/inset")));
        inset.Add(new LayoutElement { FlexibleWidth = 1 });
        inset.Add(new VerticalGroup { Spacing = spacing, Margins = new(36), Alignment = new(0.5f, 1) });
        return new(inset);
    }

    protected static Sprite? Find(string name) => Art.Find("interface/" + name);

    private static void AddPawPrints(UiNode row, float side)
    {
        for (var i = 0; i < 3; i++)
        {
            var inwards = i == 1 ? 62 : 14 + 8 * i;
            var print = new UiNode("paw print", row) { LocalRotation = side == 0 ? 14 : -14 };
            print.Add(new LayoutElement { IsIgnored = true });
            print.Add(new Image(Find("paw-print"))).TakeNaturalSize();
            print.AnchorTo(side, 0.5f).AnchoredPosition = new(side == 0 ? inwards : -inwards, 78 * (i - 1));
        }
    }
}
