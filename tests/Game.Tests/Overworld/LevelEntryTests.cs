/*
 * Plays through the start of a level and its loss: choosing powerups, buying lives or turns,
 * giving up and beginning anew. Each test builds its own stage, in the clinic or directly in a
 * level. The static properties reach the services of the running game, so they can be used once a
 * stage exists. Tests of a lost level go through Lose, which sets the lives and opens the offer of
 * more turns, and mostly press its cross next. Waiting for a scene or a state is done with
 * StepUntil, other waits are fixed times.
 */
namespace Pelorin.Tests.Overworld;

/// <summary>The way into a level, and the way on or out when it is lost.</summary>
public sealed class LevelEntryTests
{
    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static PlayerLifeService Lives => StartedGame.Get<PlayerLifeService>();

    private static GameConstantTemplate Constants => StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate();

    [Theory]
    [InlineData("mouse")]
    [InlineData("finger")]
    [InlineData("keyboard")]
    public void ChosenPowerupsGoAlongIntoTheLevel(string means)
    {
        var stage = new PopupStage();
        TaughtPowerups.Teach();
        StartedGame.Get<StartPopupService>().ShowPopup();
        stage.Game.StepSeconds(1);
        var popup = stage.Popups.Get<StartPopup>()!;
        var powerups = popup.Node.GetAllInChildren<StartPopupPowerupButton>();
        var play = popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice);
        List<StartPopupPowerupType>? taken = null;
        // Keeps what was active just before the first change of scene. Because of ??= later
        // changes don't overwrite it.
        StartedGame.Get<PelorinSceneService>().EventBeforeSceneChange += () => taken ??= Account.ActiveStartPopupPowerups;

        Use(powerups[0]);
        Use(powerups[2]);
        // The first powerup is chosen and dropped again, so that only the third may go along.
        Use(powerups[0]);
        Assert.Equal([false, false, true], powerups.Select(powerup => powerup.IsSelected));
        Use(play);
        stage.Game.StepUntil(() => taken != null && stage.Game.SceneName == SceneNames.Minigame);
        Assert.Equal([StartPopupPowerupType.ColorBang], taken);

        // The same action by three means. For the keyboard, focus goes to the button on the
        // control's node, since Enter works on what has the focus.
        void Use(Component control)
        {
            switch (means)
            {
                case "mouse":
                    stage.Click(control);
                    break;
                case "finger":
                    stage.Touch(control);
                    break;
                default:
                    stage.Game.Runtime.Focus.Set(control.Node.Get<Button>());
                    stage.Strike(Key.Enter);
                    break;
            }
        }
    }

    [Fact]
    public void WhoDoesNotPlayLeavesNoTrace()
    {
        var stage = new PopupStage();
        TaughtPowerups.Teach();
        // Takes away the stock of the third powerup. Clicking it below must therefore not select
        // it, while the other two can be chosen.
        Account.SetStartPopupPowerups([new(-Constants.StartColorBang, StartPopupPowerupType.ColorBang)]);
        // The second round shows that a choice given up with Escape is not remembered when the
        // popup opens again.
        for (var time = 0; time < 2; time++)
        {
            StartedGame.Get<StartPopupService>().ShowPopup();
            stage.Game.StepSeconds(1);
            var powerups = stage.Popups.Get<StartPopup>()!.Node.GetAllInChildren<StartPopupPowerupButton>();
            Assert.DoesNotContain(powerups, powerup => powerup.IsSelected);
            powerups.ForEach(stage.Click);
            Assert.Equal([true, true, false], powerups.Select(powerup => powerup.IsSelected));
            stage.Strike(Key.Escape);
            stage.Game.StepSeconds(1);
        }

        Assert.Empty(Account.ActiveStartPopupPowerups);
        Assert.Equal(SceneNames.Environment, stage.Game.SceneName);
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void ALevelWhoseRowMakesNoSenseKeepsNobodyFromOthers()
    {
        var stage = new ClinicStage();
        stage.Account.SetFinishedLevels([1]);
        var row = Vostrel.Services.Configuration.Config.Get<LevelTemplate>(ConfigIds.LevelTemplate, 1)!;
        // Text that can't be parsed, put into the row of a level that is already finished. Return
        // then loads the clinic with it, and the way into the next level must still open.
        row.AllowedBoosters = row.TutorialPopupConfig = "[{";
        stage.Return();
        Assert.NotNull(stage.Thing("Foyer/sofa"));
        StartedGame.Get<StartPopupService>().ShowPopup();
        Assert.NotNull(stage.Popups.Get<StartPopup>());
    }

    [Fact]
    public void WhoShopsOnTheWayIntoALevelSeesTheirMoney()
    {
        var stage = new PopupStage();
        var money = StartedGame.Get<MainUIService>().GetUiDiamondTransform();
        // Noted before any popup is open, as the comparison is about whether the display of the
        // money leaves its usual place.
        var place = money.Position;
        StartedGame.Get<StartPopupService>().ShowPopup();
        stage.Game.StepSeconds(1);
        StartedGame.Get<MainUIService>().OnOpenCoinShop();
        stage.Game.StepSeconds(1);
        Assert.Equal(place, money.Position);
    }

    [Fact]
    public void ALevelWithoutGoalsOpensNothing()
    {
        var stage = new PopupStage();
        StartedGame.Get<StartPopupService>().ShowPopup(4711);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());
        // The missing goals must be reported as one fault, while no popup is opened or left
        // waiting.
        Assert.Single(stage.Game.Faults);
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void GoalsThatMakeNoSenseLeaveNoButtonDead()
    {
        var stage = new PopupStage();
        var goals = StartedGame.Get<ConfigWrapper>().GetObjectiveTemplateBasedOnLevelId(Account.GetAvailableLevels()[0])!;
        (goals.ObjectiveDataJsonString, goals.Difficulty) = ("[21", (DifficultyEnum)7);
        StartedGame.Get<StartPopupService>().ShowPopup();
        stage.Game.StepSeconds(1);
        Assert.True(stage.Popups.Get<StartPopup>()?.IsOpen);
    }

    [Theory]
    [InlineData(1000, 5, 1000 - 3 * 180)]
    [InlineData(500, 2, 500)]
    public void MissingLivesAreFilledUpAtOnce(int coins, int livesAfter, int coinsAfter)
    {
        var stage = new PopupStage();
        Account.SetPlayerCoins(coins);
        // Three lives are missing at 180 coins each. 1000 coins pay the 540 and leave 460 with
        // five lives, while 500 coins are too few and nothing changes.
        Lives.CurrentLifeAmount = 2;
        Open(stage, lives: 3, BuyLifePopupSource.HeartButton);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);

        Assert.Equal((livesAfter, coinsAfter), (Lives.CurrentLifeAmount, Account.GetPlayerCoins()));
        // Equal coins mean that nothing was bought, and then a popup must still be open. After a
        // purchase none may be left.
        Assert.Equal(coins == coinsAfter, stage.Popups.HasOpenPopups());
    }

    [Fact]
    public void GivingUpCostsOneLifeHoweverOftenItIsTapped()
    {
        var stage = Lose(lives: 2);
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        // Escape does not count as giving up: both lives are still there and so is the offer.
        Assert.Equal((2, true), (Lives.CurrentLifeAmount, stage.Popups.HasOpenPopups()));

        var cross = CrossOf<BuyTurnsPopup>(stage);
        cross.Click();
        // The second click follows without a step in between, before the popup can have gone.
        // Still, one life is lost and not two.
        cross.Click();
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        // Lose had set the started level to 1; -1 shows that no level counts as started any more.
        Assert.Equal((1, true, -1), (Lives.CurrentLifeAmount, Account.GetLastLevelFailed(), Account.GetStartedLevel()));
    }

    [Theory]
    [InlineData(true, SceneNames.Minigame)]
    [InlineData(false, SceneNames.Environment)]
    public void WithoutALifeTheLevelIsOverUnlessOneIsBought(bool buys, string scene)
    {
        var stage = Lose(lives: 1);
        CrossOf<BuyTurnsPopup>(stage).Click();
        stage.Game.StepSeconds(1);
        // The last life is lost by giving up, before the popup that sells a new one is answered.
        Assert.Equal(0, Lives.CurrentLifeAmount);
        Assert.NotNull(stage.Popups.Get<BuyLifePopup>());
        // Taken before the key is pressed. Whoever buys a life stays in a scene of the same name,
        // so only the end of this old service shows that the level was really left or begun anew.
        var level = StartedGame.Get<LevelService>();

        stage.Strike(buys ? Key.Enter : Key.Escape);
        stage.Game.StepUntil(() => !level.IsAlive && stage.Game.SceneName == scene);
        // The new attempt itself takes no life, so the bought one is still there.
        Assert.Equal(buys ? 1 : 0, Lives.CurrentLifeAmount);
    }

    /// <summary>The player was away for an hour, and finds the offer where it was.</summary>
    [Fact]
    public void NobodyPaysToPlayOnOnceALifeHasComeBack()
    {
        var stage = Lose(lives: 1);
        CrossOf<BuyTurnsPopup>(stage).Click();
        stage.Game.StepSeconds(1);
        var (level, coins) = (StartedGame.Get<LevelService>(), Account.GetPlayerCoins());
        // Lives come back while the offer is open. Enter must then start the level without
        // payment, and neither lives nor coins may change.
        Lives.CurrentLifeAmount = 2;
        stage.Strike(Key.Enter);
        stage.Game.StepUntil(() => !level.IsAlive && stage.Game.SceneName == SceneNames.Minigame);
        Assert.Equal((2, coins), (Lives.CurrentLifeAmount, Account.GetPlayerCoins()));
    }

    [Theory]
    [InlineData(CurrencyType.Diamonds, 1, 1)]
    [InlineData(CurrencyType.Diamonds, 99, 0)]
    [InlineData(CurrencyType.Coins, 1, 0)]
    public void TurnsAreBoughtOnTheSpot(CurrencyType currency, int bonusFromLevel, int bonus)
    {
        var stage = new PopupStage(SceneNames.Minigame);
        Lives.CurrentLifeAmount = 2;
        // The gift of one dynamite depends on the level reached and on the currency: diamonds
        // bring it from level 1 on, but not while it would begin at 99, and coins bring none.
        Constants.BonusRefillItemUnlockId = bonusFromLevel;
        Account.SetPlayerCoins(1000);
        var price = currency == CurrencyType.Coins ? Constants.BuyTurnsCoinFirstRefill : Constants.BuyTurnsDiamondFirstRefill;
        var (coins, diamonds, dynamite) = (Account.GetPlayerCoins(), Account.GetPlayerDiamonds(), Dynamite);
        OfferTurns(stage);
        // The button is found by the price written on it. Single would throw if the same number
        // stood on two labels.
        stage.Click(stage.Popups.Get<BuyTurnsPopup>()!.Node.GetAllInChildren<Label>().Single(label => label.Text == price.ToString()));
        stage.Game.StepSeconds(3);

        Assert.False(stage.Popups.HasOpenPopups());
        // The sum of what both currencies have lost. It holds for either way of paying, and would
        // also show if both had been charged.
        Assert.Equal(price, coins - Account.GetPlayerCoins() + diamonds - Account.GetPlayerDiamonds());
        Assert.Equal((2, bonus, false), (Lives.CurrentLifeAmount, Dynamite - dynamite, Account.GetLastLevelFailed()));
        // The purchase must count as the first refill.
        Assert.Equal(1, StartedGame.Get<BubbleService>().GetRefillAmount());
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Nor is anything taken from the stock, also where the time ends before the level begins.</summary>
    [Theory]
    [InlineData(15)]
    [InlineData(1)]
    public void WhilePowerupsAreFreeAnEmptyStockIsNoReasonToShop(int minutes)
    {
        var clock = new WrongClock();
        // The clock is exchanged while the stage is being prepared, so that the test can let
        // minutes go by without waiting for them.
        var stage = new PopupStage(prepare: () => Runtime.Current.Platform.Device.Clock = clock);
        TaughtPowerups.Teach();
        Account.SetStartPopupPowerups([.. Enum.GetValues<StartPopupPowerupType>().Select(type => new PowerupWithAmount(-99, type))]);
        // After this there are two dynamites and nothing else in stock. What is selected below
        // beyond that comes from the buff.
        Account.SetStartPopupPowerups([new(2, StartPopupPowerupType.Dynamite)]);
        StartedGame.Get<BuffService>().ActivateBuff(BuffType.AutomaticStartPowerups, minutes);
        StartedGame.Get<StartPopupService>().ShowPopup();
        stage.Game.StepSeconds(1);

        var popup = Assert.IsType<StartPopup>(Assert.Single(stage.Popups.GetActivePopups()));
        // Powerups that are unlocked are chosen from the start, and locked ones are not, in spite
        // of the buff.
        Assert.All(popup.Node.GetAllInChildren<StartPopupPowerupButton>(), button => Assert.Equal(button.IsUnlocked, button.IsSelected));
        // Two minutes end the buff of one minute, while the one of 15 goes on. The popup stays
        // open meanwhile.
        clock.Wait(TimeSpan.FromMinutes(2));
        stage.Game.StepSeconds(60);
        var colorBang = popup.Node.GetAllInChildren<StartPopupPowerupButton>()[^1];
        stage.Click(colorBang);
        Assert.False(colorBang.IsSelected);
        stage.Game.StepSeconds(1);
        stage.Click(colorBang);
        // Dropping a powerup and taking it again must work although its stock is empty, also where
        // the buff has run out since the popup opened.
        Assert.True(colorBang.IsSelected);
        stage.Click(popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice));
        stage.Game.StepUntil(() => stage.Popups.Get<TutorialPopup>() is { IsOpen: true });
        stage.Strike(Key.Enter);
        // The list is emptied once the level has taken its powerups, so the stock is not compared
        // too early.
        stage.Game.StepUntil(() => Account.ActiveStartPopupPowerups.Count == 0);
        // The dynamite went along into the level, yet both pieces are still in stock.
        Assert.Equal(2, Dynamite);
    }

    /// <summary>The popup that chooses them doesn't open on that way.</summary>
    [Fact]
    public void FreePowerupsAreAlsoThereWhenALevelBeginsAnew()
    {
        var stage = Lose(lives: 1);
        CrossOf<BuyTurnsPopup>(stage).Click();
        stage.Game.StepSeconds(1);
        // Progress and buff are set after the loss and before the new attempt, which has to find
        // them when it begins.
        Account.SetFinishedLevels([3]);
        Account.SetFinishedTutorialParts([1]);
        StartedGame.Get<BuffService>().ActivateBuff(BuffType.AutomaticStartPowerups, 15);
        var dynamite = Dynamite;
        stage.Strike(Key.Enter);

        // The service is asked for first, since between two levels there may be none and Get is
        // then not reached. Powerups on the board show that the free ones arrived without the
        // popup.
        stage.Game.StepUntil(() => ServiceManager.HasService<GameService>() && StartedGame.Get<GameService>().Play.Board.AreThereAnyPowerups());
        Assert.Equal(dynamite, Dynamite);
    }

    private static int Dynamite => Account.GetSpecificStartPopupPowerup(StartPopupPowerupType.Dynamite).Amount;

    /// <summary>
    /// Needs the popup to exist already and to have exactly one button of this name.
    /// </summary>
    private static Button CrossOf<T>(PopupStage stage) where T : PopupBase =>
        stage.Popups.Get<T>()!.Node.GetAllInChildren<Button>().Single(button => button.Node.Name == "close");

    private static void Open(PopupStage stage, int lives, BuyLifePopupSource source)
    {
        // Lets a test state the number of lives for sale and the source, then waits until the
        // popup can take input.
        stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = lives, Source = source });
        stage.Game.StepSeconds(1);
    }

    private static PopupStage Lose(int lives)
    {
        var stage = new PopupStage(SceneNames.Minigame);
        // Lives have to be set after the stage exists and before the offer is answered, because
        // giving up takes one of them.
        Lives.CurrentLifeAmount = lives;
        Account.SetStartedLevel(1);
        OfferTurns(stage);
        return stage;
    }

    private static void OfferTurns(PopupStage stage)
    {
        stage.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new());
        // The popup needs this time to open before a test clicks on it.
        stage.Game.StepSeconds(1);
    }
}
