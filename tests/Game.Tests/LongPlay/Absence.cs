namespace Pelorin.Tests.LongPlay;

/// <summary>
/// Nobody plays for a while: the window is minimised, the computer sleeps without telling, or the game is closed. Whoever comes back
/// has what they had, and the lives that have come meanwhile.
/// </summary>
internal sealed class Absence(StartedGame game, WrongClock clock, Random random)
{
    /// <summary>What has ended meanwhile may still be seen for so long.</summary>
    private const int SecondsToSettle = 4;

    /// <summary>Eleven days.</summary>
    private const double LongestSeconds = 1e6;

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static PlayerLifeService Lives => StartedGame.Get<PlayerLifeService>();

    /// <summary>In the player's own game, and not in a tool.</summary>
    private static bool IsInGame =>
        ServiceManager.FindService<LoadingService>() is { EveryThingInitialized: true } && !Account.DontSave;

    /// <summary>A win counts as soon as the goals are reached, also while the last of it still flies there.</summary>
    private static bool HasWon => Account.GetWonLevel() != WonLevel.None;

    private static (int Coins, int Diamonds, int Stars) Purse => (Account.GetPlayerCoins(), Account.GetPlayerDiamonds(), Account.GetPlayerStars());

    public void Take(Action restart)
    {
        if (!IsInGame)
        {
            Leave(ChooseSeconds(), restart);
            return;
        }

        var seconds = random.Next(3) == 0 ? SecondsUntilSomething() : ChooseSeconds();
        var (purse, lives, secondsToNext, hadWon) = (Purse, Lives.CurrentLifeAmount, Lives.GetSecondsLeft(), HasWon);
        // The star of the first level goes by itself, as soon as the clinic opens.
        var paysFirstTask = !Account.GetFinishedCutscenes().Any() && Account.GetPlayerStars() > 0;
        var isInLevel = Account.GetStartedLevel() != PlayerAccountService.NoLevel;
        var mayHaveLeftIt = Spectator.TopPopup is { IsClosing: true };
        var place = $"{game.SceneName} {Spectator.TopPopup}";
        var kind = Leave(seconds, restart);
        var what = $"{place}, {kind} for {TimeSpan.FromSeconds(seconds)}";
        game.StepSeconds(SecondsToSettle);
        if (!IsInGame)
        {
            return;
        }

        Assert.True((StartedGame.Get<TimeService>().UtcNow - clock.GetUtcNow()).Duration().TotalSeconds < 10, $"The game's clock is wrong: {what}");
        CheckTexts(what);
        if (hadWon || HasWon || paysFirstTask || CmdListService.CutsceneIsRunning || StartedGame.Get<PLPopupService>().HasOpenOrPendingPopups())
        {
            // The player is shown what is paid now, or soon, or has just paid for a task.
            return;
        }

        Assert.True(purse == Purse, $"{purse} became {Purse}: {what}");
        var lost = isInLevel && (mayHaveLeftIt || kind == "closed") ? 1 : 0;
        Assert.True(
            Lives.CurrentLifeAmount >= Math.Min(LivesAfter(seconds), Lives.MaxLifes) - lost
                && Lives.CurrentLifeAmount <= LivesAfter(seconds + 2 * SecondsToSettle),
            $"{lives} lives, the next in {secondsToNext} s, became {Lives.CurrentLifeAmount}: {what}");

        int LivesAfter(double away) => Math.Max(lives, Math.Min(
            Lives.MaxLifes, lives + (away < secondsToNext ? 0 : 1 + (int)((away - secondsToNext) / Lives.WaitTimeForNewLifeInSeconds))));
    }

    private static void CheckTexts(string what)
    {
        if (Spectator.TopPopup is { } popup)
        {
            Assert.False(popup is AnimalTreatmentTeaserPopup && Account.GetAnimalTreatmentUnlocked(), $"The patient is there already: {what}");
            // A season that ends is paid out at the next visit.
            Assert.DoesNotContain(popup.Node.GetAllInChildren<Label>(), label =>
                label.Text.Contains("missing!") || label.Text.Contains("00:00:00") && !popup.GetType().Name.StartsWith("Season"));
        }
    }

    private string Leave(double seconds, Action restart)
    {
        var away = TimeSpan.FromSeconds(seconds);
        switch (random.Next(5))
        {
            case 0:
                game.Runtime.Quit();
                game.Host.Step();
                clock.Wait(away);
                restart();
                return "closed";
            case < 3:
                game.Runtime.SetPaused(true);
                game.Host.Step();
                clock.Wait(away);
                game.Runtime.SetPaused(false);
                return "minimised";
            default:
                clock.Wait(away);
                // Some computers count no frame for it, others a long one.
                game.Runtime.Step(random.Next(2) * seconds);
                return "asleep";
        }
    }

    /// <summary>Moments, hours and days are equally likely.</summary>
    private double ChooseSeconds() => Math.Pow(LongestSeconds, random.NextDouble());

    /// <summary>Until just before a life or a patient comes, or a patient, a season or the day ends.</summary>
    private double SecondsUntilSomething()
    {
        var treatments = StartedGame.Get<AnimalTreatmentService>();
        double[] all =
        [
            Lives.GetSecondsLeft(), treatments.GetRemainingTime(), treatments.RemainingCooldown.TotalSeconds, treatments.RemainingUnlockTime.TotalSeconds,
            StartedGame.Get<SeasonpassService>().RemainingTime.TotalSeconds, (TimeSpan.FromDays(1) - clock.GetUtcNow().TimeOfDay).TotalSeconds,
        ];
        return Math.Max(0, random.GetItems(all, 1)[0] - random.Next(SecondsToSettle));
    }
}
