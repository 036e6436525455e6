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
        for (; taps < MostTaps && !play.State.PreGameHasBeenWon && !play.State.GameOver; taps++)
        {
            play.Tap(player.Choose(play));
            play.FinishTurn();
        }

        return new(play.State.PreGameHasBeenWon, taps, play.CurrentRefillCount);
    }

    private static IPlayer CreatePlayer(Style style, BoardView board, int seed) => style switch
    {
        Style.Random => new RandomPlayer(board, seed),
        Style.Greedy => new GreedyPlayer(board),
        _ => new CarefulPlayer(board),
    };
}
