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

        var taps = 0;
        var tapsForMoreThanPoints = 0;
        for (; taps < MostTaps && !play.State.PreGameHasBeenWon && !play.State.GameOver; taps++)
        {
            tapsForMoreThanPoints = OnlyPointsAreMissing(play) ? tapsForMoreThanPoints : taps + 1;
            play.Tap(player.Choose(play));
            play.FinishTurn();
        }

        return new(play.State.PreGameHasBeenWon, taps, play.CurrentRefillCount, tapsForMoreThanPoints);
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
