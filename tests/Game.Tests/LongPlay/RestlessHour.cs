using Pelorin.Gallery.Cutscenes;

namespace Pelorin.Tests.LongPlay;

/// <summary>
/// The game in restless hands. Again and again somebody sensible takes over for a moment: whatever the state is in which
/// the game was left, it has to react, and to lead to a level in which a group can be popped.
/// </summary>
internal sealed class RestlessHour
{
    private const double LongestWayToBoard = 600;
    private const int FirstReplayLevel = 100_000;

    private readonly Random random;
    private readonly RestlessPlayer restless;
    private readonly List<Census> counts = [];
    private double secondsBefore;
    private int restarts;

    public RestlessHour(int seed)
    {
        random = new(seed);
        restless = new(Game, random);
        WaitForServices();
    }

    public StartedGame Game { get; } = new();

    /// <summary>Every scene and popup that it has got to.</summary>
    public SortedSet<string> Places { get; } = [];

    /// <summary>Of the game's time, with all that came before a restart.</summary>
    public double Seconds => secondsBefore + Game.Runtime.Clock.Now;

    public void Play(double seconds)
    {
        for (var end = Seconds + seconds; Seconds < end;)
        {
            for (var change = Seconds + random.Next(10, 90); Seconds < change;)
            {
                restless.Act();
                Places.Add($"{Game.SceneName} {Spectator.TopPopup?.GetType().Name}");
                Assert.Empty(Game.Faults);
                RestartIfClosed();
            }

            FindWayToBoard();
            counts.Add(Census.Take(Game.Runtime));
            Assert.False(counts[^1].IsTooMuch, $"Something piles up: {counts[^1]}");
            Assert.Empty(Game.Faults);
        }
    }

    public override string ToString() =>
        $"{Seconds:0} s, {restless.Inputs} inputs, {counts.Count} levels found, {restarts} restarts, {counts[^1]}";

    private void FindWayToBoard()
    {
        GivePresents();
        var player = new ThinkingPlayer(Game, random.Next());
        var begin = Seconds;
        var patience = new Patience(Game);
        while (player.Board.Pops == 0)
        {
            player.Act();
            if (RestartIfClosed())
            {
                player = new(Game, random.Next());
            }

            patience.Watch(Seconds);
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
            account.SetAvailableLevels([won < account.GetAllLevels().Count ? won + 1 : FirstReplayLevel]);
        }
    }

    private bool RestartIfClosed()
    {
        if (!Game.Runtime.HasEnded)
        {
            return false;
        }

        restarts++;
        secondsBefore += Game.Runtime.Clock.Now;
        Game.Restart();
        WaitForServices();
        return true;
    }

    private void WaitForServices()
    {
        Game.Runtime.Random.Seed(random.Next());
        Game.StepUntil(() => ServiceManager.HasService<LoadingService>() && StartedGame.Get<LoadingService>().EveryThingInitialized);
    }
}
