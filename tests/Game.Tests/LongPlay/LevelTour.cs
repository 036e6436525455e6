/*
 * Plays a level through a ThinkingPlayer until it has been both won and lost, with one StartedGame
 * shared by all levels of the tour. For each attempt Play sets up the account, and PlayOnce acts
 * until the level's GameService is gone or replaced. The player is careless until the first loss
 * and careful from then on.
 */
namespace Pelorin.Tests.LongPlay;

/// <summary>Plays levels again and again, from the clinic and back to it, until each was lost and won.</summary>
internal sealed class LevelTour
{
    /// <summary>
    /// Counted in frames of the game's clock, 72,000 of them, and not in seconds.
    /// </summary>
    private const int LongestGame = 60 * 60 * 20;
    private const int MostGames = 60;

    /// <summary>A level that even a careless player wins so often can't be lost as it is.</summary>
    private const int MostWinsOfTheCareless = 20;

    private int games;

    public LevelTour(int seed)
    {
        Game.Runtime.Random.Seed(seed);
        Player = new(Game, seed);
    }

    public StartedGame Game { get; } = new();

    public ThinkingPlayer Player { get; }

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    public void Play(int level)
    {
        var (won, lost) = (0, 0);
        // A level that was left counts as neither won nor lost, but still uses up one of the 60
        // attempts.
        for (var attempt = 0; won == 0 || lost == 0; attempt++)
        {
            Assert.True(attempt < MostGames, $"Level {level}: won {won} times, lost {lost} times.");
            Player.Board.IsCareless = lost == 0;
            Prepare(level);
            // Drops the record that PlayTooHard may have set for an earlier attempt, which would
            // otherwise carry over into this one.
            CustomLevel.Current.Record = null;
            // After 20 wins without a loss, each further attempt is made too hard until one is
            // lost. This comes after Prepare and the reset above, which would undo it.
            if (lost == 0 && won >= MostWinsOfTheCareless)
            {
                PlayTooHard(level);
            }

            switch (PlayOnce(level))
            {
                case true:
                    won++;
                    break;
                case false:
                    lost++;
                    break;
            }

            Assert.Empty(Game.Faults);
        }
    }

    public override string ToString() =>
        $"{games} games, {Player.Board.Taps} taps, {Player.Board.Rests} rests compared, {Game.Runtime.Clock.Frame} frames";

    /// <summary>A good night's sleep, and a present.</summary>
    private void Prepare(int level)
    {
        Game.StepUntil(() => ServiceManager.FindService<LoadingService>() is { EveryThingInitialized: true });
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 5;
        // Math.Max only tops up, so a richer account keeps what it has.
        Account.SetPlayerCoins(Math.Max(Account.GetPlayerCoins(), 5000));
        foreach (var booster in new[] { BoosterType.Hammer, BoosterType.ColorBang, BoosterType.CrystalBall })
        {
            Account.SetAvailableBoosters(Math.Max(Account.GetAvailableBoosters(booster), 2), booster);
        }

        if (level != 1)
        {
            // Levels listed before this one count as finished: with 1, 2, 3, 4 and level 3 that is
            // 1 and 2. Level 1 skips this and leaves the finished levels as they are.
            Account.SetFinishedLevels([.. Account.GetAllLevels().TakeWhile(earlier => earlier != level)]);
        }

        Account.SetAvailableLevels([level]);
    }

    /// <summary>The same board in all colours and without powerups, with a goal that nobody reaches.</summary>
    private void PlayTooHard(int level)
    {
        Player.Board.Note("made too hard");
        var (record, _) = LevelRecords.Find(level)!.Value;
        var colors = Enum.GetValues<BubbleColor>().Where(color => color >= BubbleColor.Pink);
        CustomLevel.Current.Record = record with
        {
            AllowedBubbleColors = [.. colors.Select(color => new BubbleColorTurn(color, 0))],
            AllowedPowerups = [],
        };
        CustomLevel.Current.Objectives = [new(ObjectiveType.Highscore, "900000000")];
    }

    /// <summary>An event leads into these levels, not the button.</summary>
    private void VisitAnimal(int level)
    {
        Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        Account.SetFinishedCutscenes([0]);
        while (Game.SceneName != SceneNames.Environment)
        {
            Player.Act();
        }

        // The popup is opened directly below, so the clinic has to be ready first: button usable,
        // loading screen gone and no other popup open or pending.
        Game.StepUntil(() => Game.Runtime.Find<PlayButton>() is { Button.Interactable: true }
            && !LoadingScreenService.CoversGame
            && !StartedGame.Get<PLPopupService>().HasOpenOrPendingPopups());
        Account.SetSpecialLevelData(new(level, SpecialLevelType.AnimalTreatment));
        StartedGame.Get<StartPopupService>().ShowPopup(level);
    }

    /// <summary>Answers whether the level was won; nothing if it was left.</summary>
    private bool? PlayOnce(int level)
    {
        games++;
        if (level is >= LevelOrder.FirstTreatment and < LevelOrder.FirstReplay)
        {
            VisitAnimal(level);
        }

        var frames = Game.Runtime.Clock.Frame;
        GameService? play = null;
        // The first GameService to appear is held on to, and the loop ends once the lookup gives
        // another one or none. The frame limit therefore includes the way into the level.
        while (play == null || ServiceManager.FindService<GameService>() == play)
        {
            Assert.True(Game.Runtime.Clock.Frame - frames < LongestGame, $"Level {level} never ends.");
            Player.Act();
            if (play == null && ServiceManager.FindService<GameService>() is { } begun)
            {
                play = begun;
                Assert.Equal(level, StartedGame.Get<LevelService>().Id);
            }
        }

        // Read from the held service after the level has ended. The win is checked first, so it
        // counts even if GameOver is set as well.
        return play.PreGameHasBeenWon ? true : play.GameOver ? false : null;
    }
}
