/*
 * Throws random sequences of popup actions at one stage and checks after each that the game can be
 * played again. The constructor fills a table of steps that open, queue, close and wait; the test
 * draws from it, sometimes changes scenes in between, and then strikes Escape until nothing is
 * left. The stage is shared by all the orders, so whatever one order leaves behind can show up in
 * a later one. Queue and Touch also run from inside popups, which brings new popups and sudden
 * closes into the middle of others.
 */
using Pelorin.Miscellaneous;

namespace Pelorin.Tests.Ui;

/// <summary>Whatever is opened, queued and closed in whatever order: the player always gets back to the game.</summary>
public sealed class PopupOrderTests
{
    private const int Orders = 10_000;
    private const double LongFrame = 0.1;

    private readonly PopupStage stage = new();
    /// <summary>
    /// The fixed seed gives the same draws in each run, so the number of a failing order can be
    /// found again. A draw added or removed anywhere shifts all that follow.
    /// </summary>
    private readonly Random random = new(1);
    private readonly Action[] steps;

    /// <summary>
    /// Each entry is equally likely, so Queue and the waiting step, which stand here twice, come up
    /// in 2 of 22 draws. Popups asked for without the data they need throw, and Record.Exception
    /// catches that so the order can go on.
    /// </summary>
    public PopupOrderTests() => steps =
    [
        () => stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new() { AllowAction = Queue }, Touch, SomeOverrides()),
        () => stage.Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new() { CancelAction = Queue }, Touch, SomeOverrides()),
        () => stage.Popups.OpenPopup<ConnectionErrorPopup>(Touch, SomeOverrides()),
        () => stage.Popups.OpenPopup<SettingsPopup>(Touch, SomeOverrides()),
        () => stage.Popups.OpenPopup<TransferPopup>(Touch, SomeOverrides()),
        () => stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = 1 }, Touch, SomeOverrides()),
        () => stage.Popups.EnqueuePopup<StartPopup, StartPopupData>(new(), Touch, PopupOverrides.WithPrefabName("LevelStartPopupNormal")),
        () => StartedGame.Get<RewardService>().PayOut([new(RewardType.HeartBox, 1, DisplayType.SmallItem)], RewardPopupSource.Gift, onRewardsGranted: Queue),
        () => stage.Popups.ShowSimpleAddressablePopup(new(), layer: random.Next(12)),
        () => Record.Exception(() => stage.Popups.OpenPopup<ErrorTextPopup>()),
        Queue,
        Queue,
        () => Record.Exception(() => stage.Popups.EnqueuePopup<ErrorTextPopup>()),
        () => stage.Popups.CloseAllPopups(),
        () => stage.Popups.GetModule().CloseAllPopups(),
        () => Pick()?.OnClickClose(),
        () => Pick()?.ForceClose(),
        () => Pick()?.ForceCloseInstant(),
        () => stage.Strike(Key.Escape),
        () => stage.Popups.ClearQueuedPopups(),
        () => stage.Game.Host.Step(random.Next(20)),
        () => stage.Game.Host.Step(random.Next(20)),
    ];

    [Fact]
    public void EveryOrderEndsInAGameThatCanBePlayed()
    {
        for (var order = 0; order < Orders; order++)
        {
            // The upper bound is exclusive, so an order has 2 to 11 steps.
            for (var i = random.Next(2, 12); i > 0; i--)
            {
                steps[random.Next(steps.Length)]();
            }

            // This happens at orders 0, 1000 and so on up to 9000, ten times in all. The second
            // change leads back, so the next orders begin in the Environment scene again.
            if (order % 1000 == 0)
            {
                ChangeScene(SceneNames.Minigame);
                ChangeScene(SceneNames.Environment);
            }

            GoBackToTheGame();
            Assert.False(StandardInputMode.Instance.Paused, $"Order {order} leaves the scene out of reach.");
            Assert.False(stage.Popups.HasOpenOrPendingPopups());
            Assert.Null(stage.Popups.Node.GetInChildren<LayerBlocker>());
            // Hidden blockers are searched as well, since one that stayed dark would be dark when
            // it is next shown.
            Assert.DoesNotContain(stage.Popups.Node.GetAllInChildren<LayerBlocker>(includeInactive: true), blocker => blocker.IsDark);
        }
    }

    /// <summary>Whatever is open goes along, and more comes on the way.</summary>
    private void ChangeScene(string name)
    {
        var isThere = false;
        var scenes = StartedGame.Get<PelorinSceneService>();
        // The callback is set before the change begins, so that its call cannot be missed. Until
        // it comes, each frame also runs a random step.
        scenes.OnSceneChangeFadeInComplete = () => isThere = true;
        scenes.ChangeScene(name);
        while (!isThere)
        {
            steps[random.Next(steps.Length)]();
            stage.Game.Host.Step(1, LongFrame);
        }
    }

    /// <summary>With nothing but the back key, as a player would who wants to be rid of it all.</summary>
    private void GoBackToTheGame()
    {
        for (var attempts = 0; stage.Popups.HasOpenOrPendingPopups(); attempts++)
        {
            // At 5 frames of 0.1 per attempt, 100 attempts give the popups 50 seconds of game time
            // to go.
            Assert.True(attempts < 100, "A popup does not go.");
            stage.Strike(Key.Escape);
            stage.Game.Host.Step(5, LongFrame);
        }
    }

    /// <summary>
    /// It also serves as the answer of some popups and as the reward callback, so leaving one popup
    /// can queue another.
    /// </summary>
    private void Queue() => stage.Popups.EnqueuePopup<ErrorTextPopup, ErrorTextPopupData>(new());

    private void Touch(PopupBase popup)
    {
        // One popup in eight is closed by the very callback that reports it.
        if (random.Next(8) == 0)
        {
            popup.ForceCloseInstant();
        }
    }

    private PopupBase? Pick()
    {
        var shown = stage.Popups.GetActivePopups();
        // With nothing shown the result is null, and the steps that use it then do nothing.
        return shown.Count > 0 ? shown[random.Next(shown.Count)] : null;
    }

    /// <summary>
    /// A layer from 0 to 11 is chosen one time in three; otherwise null leaves the choice to the
    /// service. The two flags are each set one time in four.
    /// </summary>
    private PopupOverrides SomeOverrides() => new()
    {
        Layer = random.Next(3) == 0 ? random.Next(12) : null,
        NoBlocker = random.Next(4) == 0,
        OverBlackScreen = random.Next(4) == 0,
    };
}
