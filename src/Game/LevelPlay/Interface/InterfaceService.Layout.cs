/*
 * Builds the node tree around the board and the service that owns it. Build makes the two bars
 * first, because the header and footer builders hang their parts on them. The currency header is
 * left off screen, where SwapUI fetches it. Texts that depend on the level are filled in later by
 * OnAllRegistered.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class InterfaceService
{
    private const int AboveBoard = 1000;
    private const int AbovePopups = 10000;

    private UiNode currencyHeader = null!;
    private UiNode row = null!;
    private Label levelId = null!;

    public static Node Build()
    {
        var canvas = new UiNode("interface");
        canvas.Add(new ScreenCanvas { Order = AboveBoard });
        var service = canvas.Add(new InterfaceService
        {
            Header = Bar.Build(canvas, "header", 290, isAbove: true),
            Footer = Bar.Build(canvas, "footer", 306, isAbove: false),
        });
        service.BuildHeader();
        service.BuildCurrencyHeader(canvas);
        service.BuildFooter();
        // Needs the row that BuildFooter creates, so it can't move further up.
        HurrySign.Build(canvas, service.row);
        service.BuildCannons(canvas);
        // Spawned outside the canvas, so destroying the canvas doesn't take it along: OnUnRegister
        // has to destroy both.
        service.flights = new Node("flights").Spawn();
        return canvas;
    }

    private void BuildHeader()
    {
        LevelLook.PlaceImage(Header, "interface/panels/bar", 540, 134, 740, 184);
        // Starts at 540 - 306 = 234, just right of the turn medal, which ends at 122 + 104 = 226.
        ObjectiveGroup = LevelLook.Place(Header, "objectives", 540, 134, 612, 136);
        ObjectiveGroup.Add(new HorizontalGroup { Spacing = 12, Alignment = new(0.5f) });
        TurnCounter.Build(Header);
    }

    /// <summary>Waits outside until a popup sells something.</summary>
    private void BuildCurrencyHeader(Node canvas)
    {
        var abovePopups = new UiNode("above popups", canvas);
        abovePopups.Add(new ScreenCanvas { Layer = Layer.Popups, Order = AbovePopups });
        currencyHeader = new("currencies", abovePopups) { Size = new(Screen.SmallestSize.X, 160), Pivot = new(0.5f, 1) };
        // Slide uses the same Distance: y 0 is in view against the upper edge, and 1700 is
        // outside. The anchor at the top also tells Slide which way is out.
        currencyHeader.AnchorTo(0.5f, 1).AnchoredPosition = new(0, Distance);
        BasicPlayerCurrencyUI.Build(currencyHeader, CurrencyType.Coins).AnchoredPosition = new(-180, -10);
        BasicPlayerCurrencyUI.Build(currencyHeader, CurrencyType.Diamonds).AnchoredPosition = new(180, -10);
    }

    private void BuildFooter()
    {
        Footer.Add<DoubleClickFilter>();
        AvatarService.Build(Footer);

        // Where the dog sits above the buttons, they have its room.
        row = new UiNode("row", Footer) { Size = Footer.Size, Pivot = Vector2.Zero }.AnchorTo(0, 0);
        row.Add(new WidePlace(0, 0, 1.36f));
        colorBangBar = ColorBangBar.Build(row);
        // Middles 190 apart at size 170 leave gaps of 20.
        BoosterButtons =
        [
            BoosterButton.Build(row, BoosterType.Hammer, 262, 198, 170),
            BoosterButton.Build(row, BoosterType.ColorBang, 452, 198, 170),
            BoosterButton.Build(row, BoosterType.CrystalBall, 642, 198, 170),
        ];
        PauseMenu.Build(row);
        // Stays empty until OnAllRegistered writes the level's id.
        levelId = LevelLook.Place(row, "level id", 92, 283, 180, 40).Add(new Label
        {
            Style = LevelLook.Pill with { Color = Color.White, Outline = Looks.OnCream },
            Alpha = 0.8f,
            Wraps = false,
        });
    }
}
