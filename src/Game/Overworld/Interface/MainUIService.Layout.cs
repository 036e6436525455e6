/*
 * Builds the interface of the clinic and ties it to the services that move it. Build puts the
 * service on a canvas and calls BuildParts, which makes the header with its counters, the footer,
 * the side menu, the cutscene shield and the banners, and wraps what can leave the screen in
 * sliding parts. Started then listens for cutscenes and new tasks. The icons made here also serve
 * other code as places on the screen, and LiftCurrencies raises two of their counters above
 * popups.
 */
namespace Pelorin.UI;

public sealed partial class MainUIService
{
    private const float HeaderHeight = 130;
    private const int AbovePopups = 10000;
    private const float LowestBanner = 620;
    private const float BannerStep = 210;
    /// <summary>
    /// Also the most tasks that one announcement can show, since MoveNewTasksInAndOut takes no more
    /// than there are banners.
    /// </summary>
    private const int MostBanners = 3;

    private UiNode coinIcon = null!;
    private UiNode diamondIcon = null!;
    private UiNode starIcon = null!;
    /// <summary>
    /// Set by BuildParts alone. An instance made without Build has null icons and no quest board,
    /// so whatever touches the parts or listens on their behalf has to check this first.
    /// </summary>
    private bool isBuilt;

    public static Node Build()
    {
        var canvas = new UiNode("interface");
        canvas.Add(new ScreenCanvas { Layer = Layer.OverworldInterface });
        canvas.Add(new MainUIService()).BuildParts(canvas);
        return canvas;
    }

    public UiNode GetUiCoinTransform() => coinIcon;

    public UiNode GetUiDiamondTransform() => diamondIcon;

    public UiNode GetUiStarTransform() => starIcon;

    public UiNode GetUiClipBoardStarTransform() => QuestBoard!.StarIcon;

    /// <summary>Coins and diamonds stay bright and within reach while popups darken everything else.</summary>
    public void LiftCurrencies(bool isLifted)
    {
        // On the way into a level they are away, but whoever shops there has to see them.
        if (isLifted && TopUIsShowing() && !CmdListService.CutsceneIsRunning)
        {
            MoveInUI(ClinicBars.Header);
        }

        // Without parts there is nothing to lift, and the loop runs over an empty array instead of
        // null icons.
        foreach (var icon in isBuilt ? [coinIcon, diamondIcon] : Array.Empty<UiNode>())
        {
            var counter = icon.Parent!.Get<SortingGroup>()!;
            (counter.IsLifted, counter.Order) = (isLifted, isLifted ? AbovePopups : 0);
        }
    }

    protected override void Started()
    {
        if (!isBuilt)
        {
            return;
        }

        var cutscenes = ServiceManager.GetService<CmdListService>();
        cutscenes.CMDListSetUI += HandleUISlideFromCMD;
        // Tasks shown by a cutscene slide in at once, as part of it; those that become available
        // through progress go through AnnounceUpdate and wait.
        cutscenes.CMDListShowUISlider += MoveNewTasksInAndOut;
        ServiceManager.GetService<ContentProgressService>().OnNewCutscenesAvailable += AnnounceUpdate;
    }

    protected override void Destroyed()
    {
        if (isBuilt)
        {
            ServiceManager.GetService<ContentProgressService>().OnNewCutscenesAvailable -= AnnounceUpdate;
        }
    }

    private void BuildParts(UiNode canvas)
    {
        isBuilt = true;
        backgroundOverlay = new UiNode("overlay", canvas).Stretch().Add(new Image(Sprite.Solid) { Color = Color.Black.WithAlpha(0) });
        var top = new UiNode("header", canvas) { Pivot = new(0.5f, 1), Size = new(Screen.SmallestSize.X, HeaderHeight) };
        top.AnchorTo(0.5f, 1).AnchoredPosition = Vector2.Zero;
        top.Add<HeaderSize>();
        var currencies = new UiNode("currencies", top).Stretch();
        // Left edge and width of each counter: 36 + 144 ends at 180, 212 + 228 at 440 and 474 +
        // 208 at 682, which leaves gaps of 32 to 35 up to the lives at 717. Widening one means
        // moving those to its right.
        starIcon = AddCounter(currencies, CurrencyType.Stars, 36, 144);
        coinIcon = AddCounter(currencies, CurrencyType.Coins, 212, 228);
        diamondIcon = AddCounter(currencies, CurrencyType.Diamonds, 474, 208);
        PlayerLifeUI.Build(currencies, new(717, -65), OnHeartClicked);
        shopButtons = new(coinIcon.Parent!, OnOpenCoinShop, diamondIcon.Parent!, () => OnShowBankWindow(scrollToBottom: false));
        AddSettingsButton(top);
        var bottom = new UiNode("footer", canvas) { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 0) };
        (bottom.SizeDelta, bottom.AnchoredPosition) = (new(0, QuestBoard.Height), Vector2.Zero);
        QuestBoard = QuestBoard.Build(bottom, starIcon);
        QuestBoard.OnPlayButtonClicked += OnPlayButtonClicked;
        QuestBoard.OnQuestButtonClicked += () => OnTaskButtonClicked(closeOthers: false);

        var side = new UiNode("side menu", canvas) { AnchorMin = new(1, 0), AnchorMax = Vector2.One, Pivot = new(1, 0.5f), SizeDelta = Vector2.Zero };
        SideMenuService.Build(side, HeaderHeight, new(QuestBoard.Width, QuestBoard.Height));
        // A sliding part remembers where its node is at this moment as its home, so the nodes must
        // be placed before. The second argument is the way out: the header leaves upwards, from 0
        // to 1000, and the footer downwards, to -1000. The currencies lie within the header but
        // can also leave alone.
        header = new(top, Vector2.UnitY);
        currencyHeader = new(currencies, Vector2.UnitY);
        footer = new(bottom, -Vector2.UnitY);
        sideMenuContainer = new(side, Vector2.UnitX);
        cutsceneShield = new UiNode("cutscene shield", canvas).Stretch().Add(new TapZone { CatchesTaps = false });
        // Banners stand at heights of 620, 830 and 1040; each is 196 high, so 14 units stay free
        // between them.
        newTaskSliders = [.. Enumerable.Range(0, MostBanners).Select(i => NewTaskUISlider.Build(canvas, LowestBanner + i * BannerStep))];
    }

    private static UiNode AddCounter(UiNode bar, CurrencyType type, float left, float width)
    {
        var pill = BasicPlayerCurrencyUI.Build(bar, type, width);
        pill.Add(new SortingGroup { Layer = Layer.Popups });
        pill.Pivot = new(0, 0.5f);
        pill.AnchorTo(0, 1).AnchoredPosition = new(left, -HeaderHeight / 2);
        // Callers reach the counter through the icon's parent, so the icon has to hang directly
        // from the pill: LiftCurrencies looks for the sorting group there, and the shop buttons
        // are given that node.
        return (UiNode)pill.FindChild("icon")!;
    }

    private void AddSettingsButton(UiNode bar)
    {
        // It hangs from the header and not from the currencies, so it stays when MoveOutUI sends
        // away the currencies alone.
        var button = new Looks(Runtime.Platform.Assets).RoundButton(ButtonColor.Teal).Build(bar, "settings", new(112));
        ((UiNode)button.Node).AnchorTo(1, 1).AnchoredPosition = new(-68, -HeaderHeight / 2);
        Icon.AddTo(button.Face, "gear", inset: -2);
        PLButton.AddTo(button, opensPopup: true);
        button.Clicked += OnSettingsButtonClicked;
    }
}
