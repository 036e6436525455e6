/*
 * Plays long stretches of wins, outages, wrong clocks and sudden ends, and compares the finished
 * levels after each restart with those won. The server runs on true time while the device reads
 * the same clock with its error added, so the two can disagree by years. Levels are won strictly
 * in order, which lets a plain count stand for the whole expected list.
 */
namespace Pelorin.Tests.Savegame;

/// <summary>Whatever clock, server and power do, the player keeps what was won.</summary>
public sealed class YearTests : IDisposable
{
    private readonly WrongClock clock = new();
    private readonly SmallServer server = new();
    private readonly Machine machine;

    public YearTests()
    {
        server.Clock = clock.GetTrueTime;
        machine = new() { Network = server, Prepare = platform => platform.Device.Clock = clock };
    }

    public void Dispose() => machine.Dispose();

    /// <summary>
    /// The fixed seeds make each run repeatable, so a failure comes back with the same sequence of
    /// events.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void AYearOfKillsAndWrongClocksCostsNoMoreThanTheRunningSaves(bool hasServer, int seed)
    {
        machine.Set(hasServer ? SmallServer.Settings : "{}");
        var random = new Random(seed);
        var won = 0;
        while (clock.Passed < TimeSpan.FromDays(365))
        {
            ChangeTheWorld(random);
            machine.StartServices();
            // The list must match exactly: nothing won is missing, and the level whose save was
            // killed has not slipped in.
            Assert.Equal(Enumerable.Range(1, won), Machine.Account.GetFinishedLevels());

            for (var wins = random.Next(5); wins > 0; wins--)
            {
                Win(++won);
                machine.Host.Step(random.Next(40), frameSeconds: 1);
                ChangeTheWorld(random);
            }

            if (random.Next(2) == 0)
            {
                machine.Quit();
            }
            else
            {
                // This level is not added to won, because its save never finishes.
                KillDuringSave(won + 1, random.Next(3));
            }

            clock.Wait(TimeSpan.FromDays(20 * random.NextDouble()));
        }
    }

    [Fact]
    public void APowerCutCostsNoMoreThanTheLastMinutes()
    {
        machine.StartServices();
        for (var level = 1; level <= 20; level++)
        {
            Win(level);
            machine.StepSeconds(15);
            clock.Wait(TimeSpan.FromSeconds(15));
        }

        // What has not been written out yet is there, and empty.
        foreach (var name in (string[])["offlineData.wtf", "own-server.json"])
        {
            // Same length, but all zeros. Up to six of the twenty wins may then be missing, which
            // is 90 seconds of play at 15 seconds each.
            File.WriteAllBytes(machine.FileOf(name), new byte[new FileInfo(machine.FileOf(name)).Length]);
        }

        machine.StartServices();
        Assert.InRange(Machine.Account.GetFinishedLevels().Count, 14, 20);
    }

    private static void Win(int level) => Machine.Account.SetFinishedLevels([.. Machine.Account.GetFinishedLevels(), level]);

    /// <summary>The server comes or goes, and the clock is wrong by minutes or years.</summary>
    private void ChangeTheWorld(Random random)
    {
        server.IsDown = random.Next(3) == 0;
        if (random.Next(3) == 0)
        {
            // The factor is -1, 0 or 1, so the clock may also be put right. The size runs from 1
            // minute to about 3.2 million, some six years; a draw of 0.5 gives 10^3.25, about
            // 1,780 minutes or 30 hours.
            clock.Error = random.Next(-1, 2) * TimeSpan.FromMinutes(Math.Pow(10, 6.5 * random.NextDouble()));
        }
    }

    private void KillDuringSave(int level, int steps)
    {
        machine.BeforeEachChangeOfTheDisk(() =>
        {
            // Dead is dead, also where somebody catches what others throw.
            if (steps-- <= 0)
            {
                throw new KilledException();
            }
        });
        Assert.Throws<KilledException>(() => Win(level));
    }

    private sealed class KilledException : Exception;
}
