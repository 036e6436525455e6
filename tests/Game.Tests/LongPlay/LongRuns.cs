using System.Diagnostics;

namespace Pelorin.Tests.LongPlay;

/// <summary>The plays of <see cref="LongPlayTests"/> in full length, which takes minutes:
/// <c>dotnet run --project tests/Game.Tests -c Release -- play-levels 1 1-40</c></summary>
internal static class LongRuns
{
    /// <param name="range">The first and the last level, such as "1-40".</param>
    public static void PlayLevels(int seed, string range)
    {
        var ends = range.Split('-').Select(int.Parse).ToArray();
        var tour = new LevelTour(seed);
        Watch(tour.Game, () =>
        {
            for (var level = ends[0]; level <= ends[^1]; level++)
            {
                tour.Play(level);
                Console.WriteLine($"level {level}: {tour}");
            }
        });
        Console.WriteLine(string.Join("\n", tour.Player.Board.Notes.Select(note => $"{note.Value,6} {note.Key}")));
    }

    /// <summary>From the first question to the end of the story, and a few levels more.</summary>
    public static void PlayEverything(int seed)
    {
        var road = new WholeRoad(seed) { Diary = day => Console.WriteLine($"{day}; {MegabytesInUse()} MB") };
        Watch(road.Game, () => road.PlayUntil(account =>
            account.GetLastCutscenePlayed() && account.GetFinishedLevelsReservedPool().Count >= 5));
        Console.WriteLine(road);
    }

    public static void PlayAtRandom(int seed, int seconds)
    {
        var hour = new RestlessHour(seed);
        Watch(hour.Game, () =>
        {
            while (hour.Seconds < seconds)
            {
                hour.Play(60);
                Console.WriteLine($"seed {seed}: {hour}, {MegabytesInUse()} MB");
            }
        });
        Console.WriteLine(string.Join(", ", hour.Places));
    }

    public static void TryOut(int seed, int seconds)
    {
        var hour = new RehearsedHour(seed);
        Watch(hour.Game, () =>
        {
            while (hour.Seconds < seconds)
            {
                hour.Play(60);
                Console.WriteLine($"seed {seed}: {hour}");
            }
        });
    }

    /// <summary>What is left once dropped pictures have gone.</summary>
    private static long MegabytesInUse()
    {
        for (var round = 0; round < 2; round++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        return Environment.WorkingSet >> 20;
    }

    /// <summary>Leaves a picture of the moment in which something went wrong.</summary>
    private static void Watch(StartedGame game, Action play)
    {
        var watch = Stopwatch.StartNew();
        try
        {
            play();
        }
        catch
        {
            var picture = Path.Combine(Path.GetTempPath(), $"long-play-{Environment.ProcessId}.png");
            game.Host.SavePng(picture);
            Console.WriteLine($"See {picture}");
            throw;
        }
        finally
        {
            Console.WriteLine($"It took {watch.Elapsed.TotalSeconds:0} s.");
        }
    }
}
