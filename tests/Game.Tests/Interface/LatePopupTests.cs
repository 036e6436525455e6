/*
 * Checks popups that arrive some time after they were asked for, because their template loads or
 * because they prepare themselves first. The constructor adds the usual templates and one for
 * SlowPopup to the assets of the stage. SlowPopup parks its completion callback in a static queue,
 * and a test runs that callback when it wants the popup to go on. Its Follower writes down the
 * handler calls it gets, so that their order can be compared.
 */
namespace Pelorin.Tests.Ui;

/// <summary>Popups that are not there at once when somebody asks for them, and what follows them when they come.</summary>
public sealed class LatePopupTests
{
    private const string SimpleAddress = "Prefabs/Interface/Popup/SimplePopup";

    private readonly PopupStage stage = new();

    public LatePopupTests()
    {
        var templates = new TemplateCatalogue();
        PopupCatalogue.AddTo(templates);
        templates.Add("Prefabs/Interface/Popup/SlowPopup", PopupFrame.Build<SlowPopup>);
        stage.Game.Runtime.Platform.Assets.Add(templates);
    }

    private PLPopupService Popups => stage.Popups;

    private bool GameIsBlocked => Popups.Node.GetInChildren<LayerBlocker>() != null;

    [Fact]
    public void TheGameWaitsForATemplateAndThePopupCanTakeOtherData()
    {
        Popups.ShowSimpleAddressableOkPopup("First", "");
        // Right after the request the template is still loading: the game is blocked already
        // although no popup is open.
        Assert.Equal((true, true, false), (Popups.IsLoadingPopups, GameIsBlocked, Popups.HasOpenPopups()));
        stage.Game.StepSeconds(1);
        var first = Popups.Get<SimplePopup>()!;

        // With reuseDuplicates the open popup takes the new data: the same instance stays alone on
        // display, and its label changes from First to Second.
        Popups.ShowAddressablePopup<SimplePopup>(SimpleAddress, new SimplePopupData { Header = "Second" }, reuseDuplicates: true);
        Assert.Same(first, Assert.Single(Popups.GetDisplayedPopups()));
        Assert.Contains(first.Node.GetAllInChildren<Label>(), label => label.Text == "Second");
    }

    [Fact]
    public void APopupComesBackAsItWasButNotTwice()
    {
        Popups.OpenPopup<Popup, PopupData>(new("Hello", ""), overrides: PopupOverrides.WithLayer(4));
        var popup = Popups.Get<Popup>()!;
        popup.ForceCloseInstant();
        popup.Reopen();
        // The first Reopen has already brought the popup back, so a second one must throw instead
        // of opening it twice.
        Assert.Throws<InvalidOperationException>(popup.Reopen);
        stage.Game.StepSeconds(1);
        Assert.Equal((true, 4, "Hello"), (popup.IsOpen, popup.Layer, popup.Data.Title));
    }

    [Fact]
    public void ATemplateThatIsMissingKeepsNobodyWaiting()
    {
        // Nothing has this address, so the load fails. The popup queued behind it must still open,
        // and closing that one must leave no blocker behind.
        Popups.ShowAddressablePopup<SimplePopup>("nowhere", layer: 7);
        Popups.EnqueuePopup<TransferPopup>();
        stage.Game.StepSeconds(1);
        Assert.True(Popups.Get<TransferPopup>()!.IsOpen);
        Popups.Get<TransferPopup>()!.ForceCloseInstant();
        Assert.False(GameIsBlocked);
    }

    [Fact]
    public void APopupThatPreparesItselfIsShownAfterwardsAndOthersStayBehindIt()
    {
        var shown = new List<SlowPopup>();
        Popups.OpenPopup<SlowPopup>(shown.Add);
        Popups.OpenPopup<SlowPopup>(shown.Add);
        Popups.EnqueuePopup<TransferPopup>();
        stage.Game.StepSeconds(1);
        // A second has passed and neither popup is open, since their callbacks have not run; they
        // count as pending all the same.
        Assert.Equal((false, true), (Popups.HasOpenPopups(), Popups.IsOpenOrPending<SlowPopup>()));

        // The first pair of brackets takes the oldest callback, the second runs it. That finishes
        // one popup, so shown grows to one, and the next callback brings it to two different
        // instances.
        SlowPopup.Preparing.Dequeue()();
        Assert.Single(shown);
        SlowPopup.Preparing.Dequeue()();
        Assert.Equal(2, shown.Distinct().Count());
        // The queued popup has to wait until both slow ones are closed.
        Assert.Null(Popups.Get<TransferPopup>());

        shown.ForEach(popup => popup.ForceCloseInstant());
        Assert.NotNull(Popups.Get<TransferPopup>());
        // A closed instance is used again and needs no second preparation: the count reaches 3 at
        // once, with no callback taken from the queue.
        Popups.OpenPopup<SlowPopup>(shown.Add);
        Assert.Equal(3, shown.Count);
    }

    [Fact]
    public void ComponentsFollowTheirPopup()
    {
        SlowPopup? popup = null;
        Popups.OpenPopup<SlowPopup>(opened => popup = opened);
        SlowPopup.Preparing.Dequeue()();
        stage.Game.StepSeconds(1);
        Assert.Equal(["first", "filled", "placed", "stands"], popup!.Follower.Seen);

        popup.ForceCloseInstant();
        popup.Follower.Seen.Clear();
        // The same instance opens again, so OnInitialize is not repeated and "first" is missing,
        // while the other three calls come in the same order.
        Popups.OpenPopup<SlowPopup>();
        stage.Game.StepSeconds(1);
        Assert.Equal(["filled", "placed", "stands"], popup.Follower.Seen);
    }

    private sealed class SlowPopup : PopupBase, IAsyncInitializedPopup
    {
        /// <summary>
        /// A thread-static field starts as null on each thread, and an initializer would run for
        /// one thread alone. The property below therefore creates the queue on first use.
        /// </summary>
        [ThreadStatic]
        private static Queue<Action>? preparing;

        /// <summary>
        /// The queue outlives the test instance, so a test has to take out each callback that it
        /// caused, or a later test on this thread would run a stale one.
        /// </summary>
        public static Queue<Action> Preparing => preparing ??= [];

        public Follower Follower { get; private set; } = null!;

        public void InitializeAsync(Action completionCallback)
        {
            // No layer may be given to the popup before it is prepared.
            Assert.Null(Layer);
            Preparing.Enqueue(completionCallback);
        }

        protected internal override void BuildLayout(PopupFrame frame) => Follower = frame.Card.Add(new Follower());
    }

    private sealed class Follower : Component, IPopupInitializeHandler, IPopupBeforeOpenHandler, IPopupSortingHandler, IPopupAfterOpenHandler
    {
        public List<string> Seen { get; } = [];

        public void OnInitialize(PopupBase popup) => Seen.Add("first");

        public void OnBeforeOpen(PopupBase popup) => Seen.Add("filled");

        public void OnSorting(PopupBase popup) => Seen.Add("placed");

        public void OnAfterOpen(PopupBase popup) => Seen.Add("stands");
    }
}
