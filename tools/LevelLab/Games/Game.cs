/*
 * Plays one game from its first turn to its end and sums it up as an Outcome. Play sets up the
 * level and a player of the wanted style, GoOn lets the two alternate until the game is decided,
 * and a callback before each tap collects the numbers. A lost game is continued once after a
 * bought refill, which changes nothing in its outcome but IsSaved.
 */
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>Plays a level to its end, without boosters. Whoever loses buys turns once, only to see whether they would have helped.</summary>
internal static class Game
{
    /// <summary>
    /// A game still undecided by then stops and counts as lost. The turns after a refill have a
    /// limit of their own.
    /// </summary>
    private const int MostTaps = 1000;

    public static Outcome Play(LevelLayout level, BoardView board, ObjectiveDataForConfig[] objectives, Style style, int seed)
    {
        var play = new LevelPlay(level, objectives, new(), (ulong)seed);
        var player = CreatePlayer(style, board, seed);
        play.Start();
        play.FinishTurn();

        var groups = new List<int>();
        var tapsForMoreThanPoints = 0;
        GoOn(play, player, beforeTap: () =>
        {
            groups.Add(play.Groups.All.Length);
            // The coming tap is already counted in groups, so this ends as the number of the last
            // tap before which another goal was still open.
            tapsForMoreThanPoints = OnlyPointsAreMissing(play) ? tapsForMoreThanPoints : groups.Count;
        });

        // Rounded down: of 20 taps the last 6 are kept, and of 2 taps none.
        var lateGroups = groups[(groups.Count - groups.Count / 3)..];
        // Taken before the refill is bought, so neither the extra round nor its taps are counted.
        var outcome = new Outcome(play.State.PreGameHasBeenWon, groups.Count, play.CurrentRefillCount + 1, tapsForMoreThanPoints, [.. lateGroups]);
        if (outcome.IsWon)
        {
            return outcome;
        }

        play.BuyRefill();
        play.FinishTurn();
        GoOn(play, player);
        return outcome with { IsSaved = play.State.PreGameHasBeenWon };
    }

    /// <summary>Plays until the level is won or lost, and answers after how many taps.</summary>
    public static int GoOn(LevelPlay play, IPlayer player, Action? beforeTap = null)
    {
        var taps = 0;
        for (; taps < MostTaps && !play.State.PreGameHasBeenWon && !play.State.GameOver; taps++)
        {
            beforeTap?.Invoke();
            play.Tap(player.Choose(play));
            play.FinishTurn();
        }

        return taps;
    }

    private static bool OnlyPointsAreMissing(LevelPlay play)
    {
        foreach (var objective in play.Objectives.All)
        {
            if (!objective.IsFinished && objective.Type != ObjectiveType.Highscore)
            {
                return false;
            }
        }

        return true;
    }

    public static IPlayer CreatePlayer(Style style, BoardView board, int seed) => style switch
    {
        Style.Random => new RandomPlayer(board, seed),
        Style.Greedy => new GreedyPlayer(board),
        Style.Patient => new PatientPlayer(board),
        _ => new CarefulPlayer(board),
    };
}
