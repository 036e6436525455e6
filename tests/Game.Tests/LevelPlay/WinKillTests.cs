/*
 * Wins a level on one machine, copies that machine before each rename on its disk, and later
 * starts the copies as if the game had been killed at those moments. Enter prepares an account and
 * an easy level, PopAnything makes the winning pop, and Possessions is read before the pop, after
 * the way back and in each copy for comparison. Each copy starts twice, so a win that is missing
 * shows in the first start and one that is booked again in the second. The copies run in parallel
 * while lookups such as Machine.Account are static, so these must answer for the machine started
 * in the same branch.
 */
namespace Pelorin.Tests.Levels;

/// <summary>Whenever the game is killed after the last pop of a level, the next start has all that the win brings, once.</summary>
public sealed class WinKillTests
{
    private const int Patient = 1;
    /// <summary>
    /// Made the only available level once the whole story is finished.
    /// </summary>
    private const int Replay = 100000;

    private static GameConstantTemplate Constants => StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate();

    [Theory]
    [InlineData("the first level")]
    [InlineData("the level that opens seasons")]
    [InlineData("a level of a patient")]
    [InlineData("a level after the story")]
    public void OnTheWayToTheClinic(string kind)
    {
        using var machine = new Machine();
        Enter(machine, kind);
        // Read before the pop. The lives are compared too, because a won level must not cost one,
        // even if the game is killed.
        var (before, lives) = (Possessions.Now(), Machine.Account.GetPlayerLifes());
        PopAnything(machine);

        var killed = new List<(Machine Machine, bool CoinsAreShown)>();
        // The copy is taken before the rename happens, so it holds the disk as a kill at that
        // point would leave it.
        machine.BeforeEachChangeOfTheDisk(Keep, step: "rename");
        // Runs until the win is counted in the account. The extra saves inside add more moments at
        // which the game can be killed.
        while (Machine.Account.GetFinishedLevelsCount() == before.Wins)
        {
            machine.StepSeconds(1.5);
            StartedGame.Get<SerializationService>().SerializeGame();
            if (AreCoinsShown())
            {
                machine.Host.Tap(machine.Runtime.Screen.Size / 2);
            }
        }

        // The hook only sees states before a change, so the state after the last one is added by
        // hand.
        Keep();
        var after = Possessions.Now();
        // Without this the test would pass with hardly any copies if the hook did not fire.
        Assert.True(killed.Count > 10);
        Parallel.ForEach(killed, new ParallelOptions { MaxDegreeOfParallelism = 4 }, moment =>
        {
            using var copy = moment.Machine;
            copy.StartServices();
            var first = Possessions.Now();
            // With 100 coins before, 50 for the win and 170 in the end, a kill before the coins
            // are shown must leave 150 to 170, and a later one exactly 170.
            Assert.InRange(first.Coins, moment.CoinsAreShown ? after.Coins : before.Coins + Constants.CoinsForWonGame, after.Coins);
            // The coins were checked above and are set equal here, so this compares the rest.
            Assert.Equal(after with { Coins = first.Coins }, first);
            Assert.Equal((lives, PlayerAccountService.NoLevel), (Machine.Account.GetPlayerLifes(), Machine.Account.GetStartedLevel()));
            copy.Quit();

            copy.StartServices();
            // A second start must add nothing, or the win would be paid out twice.
            Assert.Equal(first, Possessions.Now());
        });

        void Keep() => killed.Add((machine.Copy(), AreCoinsShown()));

        bool AreCoinsShown() => machine.Runtime.FindNode("continue") != null;
    }

    /// <summary>Its goal is reached with one pop.</summary>
    private static void Enter(Machine machine, string kind)
    {
        machine.StartUntil(() => ServiceManager.HasService<PlayerAccountService>() && Machine.Account.IsInitialized);
        var account = Machine.Account;
        // Stays 1 for "the first level", which has no case below.
        var level = 1;
        account.SetFirstVideoPlayed(true);
        account.SetFinishedTutorialParts([1, 2, 3, 4]);
        account.SetFinishedCutscenes([0]);
        switch (kind)
        {
            case "the level that opens seasons":
                level = Constants.SeasonpassUnlockLevel;
                // If seasons opened at level 12, levels 1 to 11 would be finished and 12 the next
                // to play.
                account.SetFinishedLevels([.. Enumerable.Range(1, level - 1)]);
                account.SetAvailableLevels([level]);
                break;
            case "a level of a patient":
                account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
                var steps = StartedGame.Get<ConfigWrapper>().GetAllAnimalTreatmentTemplates().First(row => row.Id == Patient).Steps;
                // The first level of the first step, as a new treatment starts there.
                level = steps[0][0];
                account.SetAnimalTreatmentUnlocked(true);
                account.SetAnimalTreatmentProgress(account.GetStandardAnimalTreatmentProgress() with { AnimalTreatmentId = Patient, ActivationTime = TestClock.UtcNow });
                account.SetSpecialLevelData(new(level, SpecialLevelType.AnimalTreatment));
                break;
            case "a level after the story":
                level = Replay;
                account.SetFinishedLevels(account.GetAllLevels());
                account.SetLastLevelPlayed(true);
                account.SetAvailableLevels([level]);
                break;
        }

        var sheets = StartedGame.Get<ConfigWrapper>();
        // Changed in the loaded sheets before the level scene opens, as the level reads its goal
        // from them. Any group of two normal pieces then reaches it.
        sheets.GetObjectiveTemplateBasedOnLevelId(level)!.ObjectiveData = [DrawnBoard.Collect(2, BubbleType.Normal)];
        sheets.GetConfig<LevelTemplate>(ConfigIds.LevelTemplate, level)!.TutorialPopupConfig = "";
        // The game may come up in the clinic or directly in a level. Only from the clinic does the
        // scene have to be changed.
        machine.StepUntil(() => machine.SceneName is SceneNames.Environment or SceneNames.Minigame);
        if (machine.SceneName == SceneNames.Environment)
        {
            machine.WaitForClinic();
            StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        }

        machine.StepUntil(() => ServiceManager.HasService<GameService>() && !PlayedLevel.Rules.TapsAreHeld);
        // The level follows from the state of the account, so this makes sure that the intended
        // one was opened.
        Assert.Equal(level, StartedGame.Get<LevelService>().Id);
    }

    /// <summary>
    /// Needs at least one group on the board. The account must name a started level right after the
    /// tap; otherwise finding none after the restart would prove nothing.
    /// </summary>
    private static void PopAnything(Machine machine)
    {
        machine.Host.Tap(Camera.Main!.ToScreen(PlayedLevel.Rules.Play.Groups.All[0].First.ToWorld()));
        Assert.NotEqual(PlayerAccountService.NoLevel, Machine.Account.GetStartedLevel());
    }

    /// <summary>
    /// As a record it compares by value, so one assertion covers the lot and shows which number
    /// differs.
    /// </summary>
    private sealed record Possessions(int Stars, int Coins, int Wins, int Levels, int Replays, int TreatedLevels, int Ranks, int SeasonPoints)
    {
        public static Possessions Now()
        {
            var account = Machine.Account;
            var season = StartedGame.Get<SeasonpassService>();
            // The values are given by position and are all int, so a changed order would compile
            // and mix them up. Keep it as in the declaration.
            return new(
                account.GetPlayerStars(),
                account.GetPlayerCoins(),
                account.GetFinishedLevelsCount(),
                account.GetFinishedLevels().Count,
                account.GetFinishedLevelsReservedPool().Count,
                account.GetAnimalTreatmentProgress().FinishedLevelIds.Count,
                season.UnlockedLevels,
                season.PointsTowardsNextLevel);
        }
    }
}
