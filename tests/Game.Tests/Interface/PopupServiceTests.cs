/*
 * Checks the popup service from outside: the events it raises, layers, the queue, reuse, failures,
 * darkness behind popups and the kinds of input. The constructor attaches handlers that write the
 * events to the list told, which one test also uses for an answer. Most tests open or queue
 * popups, let game time pass on the stage so that opening and closing can finish, and then ask the
 * service what is left. That waiting matters, because a popup ignores a click on its cross until
 * it has opened.
 */
using Pelorin.Miscellaneous;

namespace Pelorin.Tests.Ui;

public sealed class PopupServiceTests
{
    private readonly PopupStage stage = new();
    private readonly List<string> told = [];

    public PopupServiceTests()
    {
        Popups.PopupOpening += popup => told.Add($"opening {popup.GetType().Name}");
        Popups.PopupOpened += popup => told.Add($"opened {popup.GetType().Name}");
        Popups.PopupClosed += popup => told.Add($"closed {popup.GetType().Name}");
    }

    private PLPopupService Popups => stage.Popups;

    [Fact]
    public void EveryPopupIsInTheCatalogueAndCanBeBuilt()
    {
        var assets = stage.Game.Runtime.Platform.Assets;
        // Each template in the folder is built and the type of its popup noted, so a template that
        // cannot be built fails here too.
        var built = assets.NamesIn<NodeTemplate>("Prefabs/Interface/Popup")
            .Select(name => assets.Get<NodeTemplate>(name)!.Build().Get<PopupBase>()!.GetType());
        // Abstract types need no template. The search covers the assembly of PopupBase alone, so
        // popups declared in another assembly don't count.
        var all = typeof(PopupBase).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(PopupBase)) && !type.IsAbstract);

        Assert.Empty(all.Except(built));
    }

    [Fact]
    public void APopupTellsOfItsWholeLifeEachTimeAndIsUsedAgain()
    {
        // A set of instances: after two openings it must hold one, which proves that the popup was
        // used again.
        var shown = new HashSet<SettingsPopup>();
        for (var i = 0; i < 2; i++)
        {
            told.Clear();
            Popups.OpenPopup<SettingsPopup>(popup => shown.Add(popup));
            Assert.True(StandardInputMode.Instance.Paused);
            // The click comes before any time has passed, so it must have no effect. The same call
            // a second later does close the popup.
            Popups.Get<SettingsPopup>()!.OnClickClose();
            Assert.False(Popups.Get<SettingsPopup>()!.IsClosing, "It can't close before it is open.");
            stage.Game.StepSeconds(1);
            Popups.Get<SettingsPopup>()!.OnClickClose();
            stage.Game.StepSeconds(1);
            Assert.Equal(["opening SettingsPopup", "opened SettingsPopup", "closed SettingsPopup"], told);
            Assert.False(StandardInputMode.Instance.Paused);
        }

        Assert.Single(shown);
    }

    [Fact]
    public void EachPopupLiesAboveTheLastUnlessALayerIsChosen()
    {
        Popups.OpenPopup<TransferPopup>();
        Popups.OpenPopup<SettingsPopup>();
        Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new(), overrides: PopupOverrides.WithLayer(1));

        // The expected orders rise by 50 from layer to layer, 52 and 102, and by 1 within a layer,
        // 52 and 53.
        Assert.Equal((1, 52), Place<TransferPopup>());
        Assert.Equal((2, 102), Place<SettingsPopup>());
        Assert.Equal((1, 53), Place<ErrorTextPopup>());
        // The popup opened last is the current one, although its order of 53 lies below the 102 of
        // the settings. Closing it hands the role back.
        Assert.Same(Popups.Get<ErrorTextPopup>(), Popups.GetModule().CurrentPopup);

        Popups.Get<ErrorTextPopup>()!.ForceCloseInstant();
        Assert.Same(Popups.Get<SettingsPopup>(), Popups.GetModule().CurrentPopup);
    }

    [Fact]
    public void QueuedPopupsComeOneByOneAndAFailureDoesNotStopThem()
    {
        Popups.OpenPopup<SettingsPopup>();
        // This entry lacks its data and will fail when its turn comes; the last one has data and
        // must still be reached.
        Popups.EnqueuePopup<ErrorTextPopup>();
        Popups.EnqueuePopup<TransferPopup>();
        Popups.EnqueuePopup<ErrorTextPopup, ErrorTextPopupData>(new());
        Assert.True(Popups.IsOpenOrPending<TransferPopup>());
        Assert.Null(Popups.Get<TransferPopup>());

        CloseAfterOpening<SettingsPopup>();
        // The failing entry was skipped without leaving a popup, and the transfer popup, next in
        // line, is open now.
        Assert.Null(Popups.Get<ErrorTextPopup>());
        CloseAfterOpening<TransferPopup>();
        CloseAfterOpening<ErrorTextPopup>();
        Assert.False(Popups.HasOpenOrPendingPopups());
    }

    /// <summary>Loads wait for answers to them.</summary>
    [Fact]
    public void UrgentQuestionsLieBeforeTheLoadingScreen()
    {
        StartedGame.Get<LoadingScreenService>().ShowLoadingScreen();
        stage.Game.StepSeconds(1);
        // The click on Ok must reach the button although the loading screen is up, which is what
        // the override is for.
        Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(
            new() { AllowText = "Ok", AllowAction = () => told.Add("answered") }, overrides: PopupOverrides.WithOverBlackScreen(true));
        stage.Game.StepSeconds(1);
        stage.Click(Find(Popups.Get<ErrorTextPopup>()!, "Ok"));

        Assert.Contains("answered", told);
    }

    [Fact]
    public void ASecondRequestForAUniquePopupReachesTheFirst()
    {
        var calls = 0;
        Popups.OpenPopup<SettingsPopup>(_ => calls++);
        // The second request comes while the first popup is open. It opens no other one, and its
        // callback is not called.
        Popups.OpenPopup<SettingsPopup>(_ => calls++);

        Assert.Equal(1, calls);
        Assert.Single(Popups.GetActivePopups());
    }

    [Fact]
    public void APopupThatCannotOpenLeavesTheGameAsItWas()
    {
        // Opening without data throws. Afterwards there must be no current popup and no blocker,
        // and the same type must open normally once it has data.
        Assert.Throws<ArgumentNullException>(() => Popups.OpenPopup<ErrorTextPopup>());
        Assert.Null(Popups.GetModule().CurrentPopup);
        Assert.Null(Popups.Node.GetInChildren<LayerBlocker>());
        Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new());
        Assert.NotNull(Popups.Get<ErrorTextPopup>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheClinicStaysAsDarkWhenAPopupOpensOverOrAfterAnother(bool isAfter)
    {
        // Two measures are kept: daylight without any popup, and light with one popup fully open.
        var daylight = MeasureCorner();
        Popups.OpenPopup<SettingsPopup>();
        stage.Game.StepSeconds(1);
        var light = MeasureCorner();
        // Either the second popup follows the first, which is closing, or it opens on top of it.
        // In both cases the darkness may neither flicker nor double.
        if (isAfter)
        {
            Popups.CloseAllPopups();
            Popups.EnqueuePopup<ErrorTextPopup, ErrorTextPopupData>(new());
        }
        else
        {
            Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new());
        }

        for (var frame = 0; frame < 30; frame++)
        {
            stage.Game.Host.Step();
            // Each frame is checked and not just the last, with a tenth of leeway: at a light of
            // 100, anything from 90 to 110 passes.
            Assert.InRange(MeasureCorner(), 0.9f * light, 1.1f * light);
        }

        Assert.NotNull(Popups.Get<ErrorTextPopup>());
        Popups.CloseAllPopups();
        // This entry fails for lack of data, so no popup takes over from the closed one, and the
        // full daylight has to come back.
        Popups.EnqueuePopup<ErrorTextPopup>();
        stage.Game.StepSeconds(1);
        Assert.InRange(MeasureCorner(), 0.9f * daylight, 1.1f * daylight);

        float MeasureCorner()
        {
            using var picture = stage.Game.Host.Render(108, 192);
            // Averages the green of 100 pixels at the edge of the picture, in columns 0 to 3 and
            // rows 140 to 164, where the background shows beside the popup.
            return Enumerable.Range(0, 100).Average(i => picture[i % 4, 140 + i / 4].G);
        }
    }

    [Fact]
    public void MouseFingerAndKeyboardWorkAlike()
    {
        var answers = new List<string>();
        // There are five ways to answer but four entries in the result: Enter alone gives stay,
        // Left and then Enter gives quit, and Escape closes the popup without running either
        // action.
        foreach (var answer in new Action<AllowCancelPopup>[]
                 {
                     popup => stage.Click(Find(popup, "Stay")),
                     popup => stage.Touch(Find(popup, "Quit")),
                     _ => stage.Strike(Key.Enter),
                     _ => Strike(Key.Left, Key.Enter),
                     _ => stage.Strike(Key.Escape),
                 })
        {
            Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
            {
                AllowText = "Stay",
                CancelText = "Quit",
                AllowAction = () => answers.Add("stay"),
                CancelAction = () => answers.Add("quit"),
            });
            stage.Game.StepSeconds(1);
            answer(Popups.Get<AllowCancelPopup>()!);
            stage.Game.StepSeconds(1);
            Assert.False(Popups.HasOpenPopups());
        }

        Assert.Equal(["stay", "quit", "stay", "quit"], answers);
    }

    [Fact]
    public void ATapBesideTheCheatsClosesThem()
    {
        Popups.OpenPopup<CheatPopup, CheatPopupData>(new());
        stage.Game.StepSeconds(1);
        // The point lies near a corner of the screen, outside the popup.
        stage.Game.Host.Tap(new(20, 20));
        stage.Game.StepSeconds(1);
        Assert.False(Popups.HasOpenPopups());
    }

    [Fact]
    public void AButtonThatIsLockedCountsDownFirst()
    {
        var clicks = 0;
        Popups.ShowSimplePopup(new()
        {
            Buttons = [new SubmitButtonData { Text = "Go", LockTime = 2.5f, OnClicked = _ => clicks++ }],
            Uncloseable = true,
        });
        stage.Game.StepSeconds(1);
        // After one of 2.5 seconds 1.5 are left, which the caption shows as 2. The click must not
        // count yet, and Escape must not close a popup that is uncloseable.
        stage.Click(Find(Popups.Get<SimplePopup>()!, "( 2 )"));
        stage.Strike(Key.Escape);
        Assert.Equal((0, true), (clicks, Popups.HasOpenPopups()));

        // Three seconds have passed in all, more than the 2.5 of the lock, so Enter now counts
        // once and closes the popup.
        stage.Game.StepSeconds(2);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        Assert.Equal((1, false), (clicks, Popups.HasOpenPopups()));
    }

    /// <summary>
    /// Buttons without a caption are passed over. Single throws unless exactly one caption matches,
    /// so a wrong text fails here and not later.
    /// </summary>
    private static Button Find(PopupBase popup, string caption) =>
        popup.Node.GetAllInChildren<Button>().Single(button => button.Caption?.Text == caption);

    private (int? Layer, int Order) Place<T>() where T : PopupBase =>
        (Popups.Get<T>()!.Layer, Popups.Get<T>()!.Node.Get<SortingGroup>()!.Order);

    private void Strike(params Key[] keys) => Array.ForEach(keys, stage.Strike);

    /// <summary>
    /// The popup must be there already, and the second afterwards lets it close and the next one in
    /// the queue open.
    /// </summary>
    private void CloseAfterOpening<T>() where T : PopupBase
    {
        Popups.Get<T>()!.ForceClose();
        stage.Game.StepSeconds(1);
    }
}
