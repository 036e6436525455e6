using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>Plays a level to its end, without boosters and bought turns.</summary>
internal static class Game
{
    private const int MostTaps = 1000;

    public static Outcome Play(LevelLayout level, BoardView board, ObjectiveDataForConfig[] objectives, Style style, int seed)
    {
        var play = new LevelPlay(level, objectives, new(), (ulong)seed);
        var player = CreatePlayer(style, board, seed);
        play.Start();
        play.FinishTurn();

        var groups = new List<int>();
        var tapsForMoreThanPoints = 0;
        while (groups.Count < MostTaps && !play.State.PreGameHasBeenWon && !play.State.GameOver)
        {
            groups.Add(play.Groups.All.Length);
            tapsForMoreThanPoints = OnlyPointsAreMissing(play) ? tapsForMoreThanPoints : groups.Count;
            play.Tap(player.Choose(play));
            play.FinishTurn();
        }

        var lateGroups = groups[(groups.Count - groups.Count / 3)..];
        return new(play.State.PreGameHasBeenWon, groups.Count, play.CurrentRefillCount + 1, tapsForMoreThanPoints, [.. lateGroups]);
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
