/*
 * Plays bubble levels by the rules alone and prints taps a second and allocated bytes a tap, for
 * three to five colours with and without powerups. Measure times Play, which taps groups or
 * powerups, finishes each turn and lets Begin set up a new game when one is over. Seeds are fixed,
 * so runs can be compared with each other.
 */
using System.Diagnostics;
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Benchmarks;

/// <summary>How many taps a second the rules take on one core, with all that follows from each.</summary>
internal static class BoardTaps
{
    private const int Taps = 300_000;

    private static readonly BubbleType[] Powerups =
        [BubbleType.Dynamite, BubbleType.CrossColorChanger, BubbleType.ColorBang, BubbleType.ColorBomb];

    private static readonly ObjectiveDataForConfig[] Endless = [new(ObjectiveType.Highscore, $"{int.MaxValue}")];

    public static void Run()
    {
        foreach (var colors in new[] { 3, 4, 5 })
        {
            Measure($"{colors} colours, groups only", new(FullBoard.Of(colors)));
            Measure($"{colors} colours, with powerups", new(FullBoard.Of(colors, Powerups)));
        }
    }

    private static void Measure(string name, LevelLayout level)
    {
        // A tenth of the taps, 30,000, is played unmeasured first, so that compiling and one-time
        // set-up stay out of the figures.
        Play(level, Taps / 10);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var clock = Stopwatch.StartNew();
        Play(level, Taps);
        var seconds = clock.Elapsed.TotalSeconds;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Console.WriteLine($"{name,-28} {Taps / seconds,9:N0} taps/s {(double)allocated / Taps,6:N1} bytes a tap");
    }

    private static void Play(LevelLayout level, int taps)
    {
        var random = new Random(1);
        var play = Begin(level, 0);
        for (var tap = 1; tap <= taps; tap++)
        {
            // Taps 1, 2 and 3 hit a random group, and tap 4 fires a powerup if the board has one.
            // With no group left, the powerup branch is taken on any tap.
            if (play.Groups.All is { Length: > 0 } groups && (tap % 4 > 0 || !play.Board.AreThereAnyPowerups()))
            {
                play.Tap(groups[random.Next(groups.Length)].First);
            }
            else
            {
                FirePowerup(play);
            }

            play.FinishTurn();
            if (play.State.GameOver)
            {
                // The tap's number as seed gives each following game its own board, yet the same
                // one in every run.
                play = Begin(level, (ulong)tap);
            }
        }
    }

    private static LevelPlay Begin(LevelLayout level, ulong seed)
    {
        var play = new LevelPlay(level, Endless, new(), seed);
        play.Start();
        play.FinishTurn();
        return play;
    }

    /// <summary>
    /// Searches column by column and taps just the first powerup found. Without one it taps
    /// nothing, and the caller still finishes the turn.
    /// </summary>
    private static void FirePowerup(LevelPlay play)
    {
        for (var column = 0; column < 9; column++)
        {
            for (var row = -5; row < 10; row++)
            {
                if (play.Board[new BubblePosition(column, row)] is { Type.IsPowerup: true, Position: var position })
                {
                    play.Tap(position);
                    return;
                }
            }
        }
    }
}
