namespace Pelorin.Tests.LongPlay;

/// <summary>
/// The game in restless hands. Again and again somebody sensible takes over for a moment: whatever the state is in which
/// the game was left, it has to react, and to lead to a level in which a group can be popped.
/// </summary>
internal sealed class RestlessHour
{
    private const double LongestWayToBoard = 600;
    private const int ActsBetweenPictures = 50;
    private const int ActsBetweenRestarts = 500;
    private const int ActsBetweenAbsences = 60;

    private static readonly (int Width, int Height)[] Windows = [(1080, 1920), (1920, 1080), (900, 800)];

    /// <summary>Authors play what they have drawn so far, and read what is wrong with it.</summary>
    private static readonly string[] FaultsOfLevels = ["is flawed", "can't be played", "cant find swipe Objects"];

    private readonly WrongClock clock = new();
    private readonly Random random;
    private readonly RestlessPlayer restless;
    private readonly Absence absence;
    private readonly List<Census> counts = [];
    private readonly string levels;
    private int restarts;

    public RestlessHour(int seed)
    {
        random = new(seed);
        Game = new(hasConsent: false, clock: clock);
        restless = new(Game, random);
        absence = new(Game, clock, random);
        levels = Game.Runtime.Platform.Data.PathOf("levels");
        DrawnLevels.CopyTo(levels);
        Begin();
    }

    public StartedGame Game { get; }

    /// <summary>Every scene and popup that it has got to.</summary>
    public SortedSet<string> Places { get; } = [];

    public double Seconds => Game.Seconds;

    public void Play(double seconds)
    {
        for (var end = Seconds + seconds; Seconds < end;)
        {
            var (width, height) = Windows[random.Next(Windows.Length)];
            Game.Runtime.Screen.Resize(width, height);
            for (var change = Seconds + random.Next(10, 90); Seconds < change;)
            {
                Live(restless.Act);
                if (random.Next(ActsBetweenAbsences) == 0)
                {
                    CheckFaults();
                    Live(() => absence.Take(Restart));
                }

                Places.Add($"{Game.SceneName} {Spectator.TopPopup?.GetType().Name}");
                if (random.Next(ActsBetweenPictures) == 0)
                {
                    Game.Host.Render(width / 3, height / 3).Dispose();
                }

                CheckFaults();
                if (Game.Runtime.HasEnded || random.Next(ActsBetweenRestarts) == 0)
                {
                    Restart();
                }
            }

            FindWayToBoard();
            counts.Add(Census.Take(Game.Runtime));
            Assert.False(counts[^1].IsTooMuch, $"Something piles up: {counts[^1]}");
            CheckFaults();
        }
    }

    public override string ToString() =>
        $"{Seconds:0} s, {restless.Inputs} inputs, {counts.Count} levels found, {restarts} restarts, {counts[^1]}";

    /// <summary>The machine's clock goes on with the game.</summary>
    private void Live(Action act)
    {
        var before = Seconds;
        act();
        clock.Wait(TimeSpan.FromSeconds(Seconds - before));
    }

    private void CheckFaults()
    {
        Game.Faults.RemoveAll(fault => CustomLevel.Current.Tool != null && FaultsOfLevels.Any(fault.Contains));
        Assert.Empty(Game.Faults);
    }

    private void FindWayToBoard()
    {
        Game.Runtime.Platform.Network.Override = Reachability.LocalNetwork;
        var player = new ThinkingPlayer(Game, random.Next());
        var patience = new Patience(Game);
        var hasPresents = false;
        for (var begin = Seconds; player.Board.Pops == 0;)
        {
            if (!hasPresents && StartedGame.Get<LoadingService>().EveryThingInitialized)
            {
                hasPresents = true;
                GivePresents();
            }

            Live(player.Act);
            if (Game.Runtime.HasEnded)
            {
                Restart();
                player = new(Game, random.Next());
            }

            patience.Watch();
            Assert.True(Seconds - begin < LongestWayToBoard, $"No way leads into a level after {Seconds:0} s. {patience}");
        }
    }

    /// <summary>So that there is always something new to do, in the clinic and in the next level.</summary>
    private void GivePresents()
    {
        var account = StartedGame.Get<PlayerAccountService>();
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 5;
        account.SetPlayerStars(account.GetPlayerStars() + 3);
        account.SetPlayerCoins(2000);
        if (!account.FirstStart())
        {
            var won = random.Next(1, account.GetAllLevels().Count + 1);
            account.SetFinishedLevels([.. account.GetAllLevels().Take(won)]);
            account.SetAvailableLevels([won < account.GetAllLevels().Count ? won + 1 : LevelOrder.FirstReplay]);
        }
    }

    /// <summary>After the game was closed, or in the middle of everything.</summary>
    private void Restart()
    {
        restarts++;
        Game.Restart();
        Begin();
    }

    private void Begin()
    {
        Game.Runtime.Random.Seed(random.Next());
        PatchyNetwork.PutInPlace(Game.Runtime.Platform);
        switch (random.Next(6))
        {
            case 0:
                ToolRequest.Current.EditLevels(levels);
                break;
            case 1:
                ToolRequest.Current.OpenDeveloperPanel(levels);
                break;
        }

        Game.StepUntil(ServiceManager.HasService<LoadingService>);
    }
}
