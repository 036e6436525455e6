/*
 * Checks how lost lives come back with time: during play, while the game is paused, while the
 * computer sleeps and while the game is closed. Each test runs a whole machine on a clock of its
 * own, so frames can pass as usual, or the clock can jump with no frame in between. A test sets
 * the number of lives, lets time pass in one of these ways, and reads the lives and the seconds
 * left. Time away has to count, but only once.
 */
namespace Pelorin.Tests.Overworld;

public sealed class PlayerLifeTests : IDisposable
{
    private const int All = 5;
    /// <summary>
    /// The expected seconds below are reckoned with this wait for one life.
    /// </summary>
    private const int SecondsForOne = 1800;

    private readonly Machine machine = new();
    private readonly WrongClock clock = new();

    public PlayerLifeTests()
    {
        // Has to be set before the start, so that the services find this clock from their first
        // look at the time.
        machine.Prepare = platform => platform.Device.Clock = clock;
        machine.Start();
    }

    /// <summary>
    /// Asked for at each use, because some tests start the machine again in between.
    /// </summary>
    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    /// <summary>By the clock that the game goes by, which follows the server's.</summary>
    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    public void Dispose() => machine.Dispose();

    [Fact]
    public void OneComesBackAfterTheOtherUntilAllAreThere()
    {
        ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().WaitTimeForNewLifeInSeconds = 10;
        Lives.CurrentLifeAmount = 3;
        var shown = new List<int>();
        Lives.PlayerLifeTickAction += shown.Add;

        // Long enough for one life at 10 seconds and not for two. The 13 seconds further down
        // bring the sum to 25, enough for the second.
        Wait(12);
        Assert.Equal(4, Lives.CurrentLifeAmount);
        Assert.Equal([10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0], shown.Take(11));

        Wait(13);
        Assert.Equal(All, Lives.CurrentLifeAmount);
        shown.Clear();
        // With all lives there, the countdown has to be silent as well, so not a single tick may
        // arrive.
        Wait(30);
        Assert.Equal((All, 0), (Lives.CurrentLifeAmount, shown.Count));
    }

    /// <summary>
    /// The next life is 300 seconds off. After 320 it has come, and 20 of the next 1800 are gone.
    /// After 4000, the 3700 left over give two more and 100 towards the next, so 1700 remain. A
    /// full set has no countdown, and a last visit in the future changes nothing.
    /// </summary>
    [Theory]
    [InlineData(280, 1, 20)]
    [InlineData(320, 2, SecondsForOne - 20)]
    [InlineData(4000, 4, 1700)]
    [InlineData(100_000, All, null)]
    [InlineData(-5000, 1, 300)]
    public void TimeAwayCounts(int secondsAway, int lives, int? secondsToNext)
    {
        Lives.CurrentLifeAmount = 1;
        Lives.HandlePause(true);
        // Set between pause and return, so that the return reckons from this note and not from the
        // pause of a moment ago.
        Lives.SetOfflineData(new(Now.AddSeconds(-secondsAway), SecondsLeft: 300));
        Lives.HandlePause(false);
        Assert.Equal(lives, Lives.CurrentLifeAmount);

        int? next = null;
        // Keeps the first tick only. If none comes, next stays null, which is what a full set
        // should give.
        Lives.PlayerLifeTickAction += seconds => next ??= seconds;
        machine.StepSeconds(0.05);
        Assert.Equal(secondsToNext, next);
    }

    /// <summary>What the server has said to the last save waits for the player, too, and tells the time of then.</summary>
    [Fact]
    public void ItCountsOnceWhereTheWindowWasMinimised()
    {
        Lives.CurrentLifeAmount = 1;
        Wait(5);
        machine.Runtime.SetPaused(true);
        Wait(1);
        clock.Wait(TimeSpan.FromSeconds(4000));
        machine.Runtime.SetPaused(false);
        Wait(5);
        // 4000 seconds are two lives of 1800 and 400 more, so about 1400 remain, less the seconds
        // played around the pause. Counted twice, the time would fill all five.
        Assert.Equal(3, Lives.CurrentLifeAmount);
        Assert.InRange(Lives.GetSecondsLeft(), 1380, 1400);
    }

    /// <summary>Here, too, a reply may be on its way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4000)]
    public void SoDoesTheSleepOfAComputerOnWhichTheGameIsOpen(int secondsCounted)
    {
        Lives.CurrentLifeAmount = 1;
        Wait(5);
        ServiceManager.GetService<SavegameService>().ConnectionCheck(immediate: true);
        clock.Wait(TimeSpan.FromSeconds(4000));
        // The first frame after the sleep may report none of the slept seconds or all of them.
        // Both have to end with the same lives.
        machine.Runtime.Step(secondsCounted);
        Wait(2);
        Assert.Equal(3, Lives.CurrentLifeAmount);
        Assert.InRange(Lives.GetSecondsLeft(), 1380, 1400);
    }

    [Fact]
    public void TheyAlsoComeBackWhileTheGameIsClosed()
    {
        Lives.CurrentLifeAmount = 0;
        Wait(5);
        // The hour is worth two lives. The second start comes right after a proper quit and must
        // not credit it again.
        RememberAsOf(TimeSpan.FromHours(1));

        machine.Start();
        Assert.Equal(2, Lives.CurrentLifeAmount);
        machine.Quit();

        machine.Start();
        Assert.Equal(2, Lives.CurrentLifeAmount);
        // Three lives are missing and the countdown for the first is already running, so the rest
        // lies between two and three full waits.
        Assert.InRange(Lives.GetSecondsToMaxLife(), 2 * SecondsForOne, 3 * SecondsForOne);
    }

    [Fact]
    public void ALookInForAMomentHoldsNoneOfThemUp()
    {
        Lives.CurrentLifeAmount = 1;
        Lives.HandlePause(true);
        Lives.SetOfflineData(new(Now.AddSeconds(-280), SecondsLeft: 300));
        Lives.HandlePause(false);
        Lives.HandlePause(true);
        // After the first return 20 seconds were left, so 30 are enough. Had the short look
        // started the countdown afresh, the life would not be there yet.
        clock.Wait(TimeSpan.FromSeconds(30));
        Lives.HandlePause(false);
        Assert.Equal(2, Lives.CurrentLifeAmount);
    }

    [Fact]
    public void ForAWhileTheyMayBeWithoutNumber()
    {
        Lives.CurrentLifeAmount = 1;
        ServiceManager.GetService<BuffService>().ActivateBuff(BuffType.InfiniteLifes, minutes: 15);
        Assert.Equal(All, Lives.CurrentLifeAmount);

        // A life spent during the buff leaves the number shown at its full value.
        Lives.CurrentLifeAmount--;
        Assert.Equal(All, Lives.CurrentLifeAmount);
    }

    /// <summary>In long frames, since the countdown follows the real time.</summary>
    private void Wait(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            machine.Runtime.Step(1);
        }
    }

    /// <summary>The program is killed, and what it has written down last is that old.</summary>
    private static void RememberAsOf(TimeSpan ago)
    {
        var serialization = ServiceManager.GetService<SerializationService>();
        // Only the time is moved back; the other values of the note stay as the running game has
        // them.
        var note = Lives.TakeNote();
        var text = new SerializedText(JsonText.Write(note with { LastTimePlayed = note.LastTimePlayed - ago }), "1.4");
        serialization.Processor.WriteSaveData(
            serialization.GetKey(ServiceManager.GetService<PlayerLifeSerialService>(), isPlayerData: false), text.ToString(), isPlayerData: false);
        // Has to come before the next start, which reads what was stored.
        serialization.Processor.Flush();
    }
}
