/*
 * Plays a level to its end with a computer player and, if it is lost, buys a refill and plays on.
 * Play sets up the game, and GoOn runs it twice at most, turning each run into a Part.
 * CollectCoins then lets a won board run out to count its coins.
 */
using Pelorin.LevelLab.Games;
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Months;

/// <summary>One game of a level, and how it would have gone on if the player had bought a fresh board.</summary>
internal readonly record struct PlayedLevel(Part First, Part WithFreshBoard)
{
    public static PlayedLevel Play(LevelLayout layout, BoardView board, ObjectiveDataForConfig[] objectives, Style style, int seed)
    {
        var play = new LevelPlay(layout, objectives, new(), (ulong)seed);
        var player = Game.CreatePlayer(style, board, seed);
        play.Start();
        play.FinishTurn();
        var first = GoOn(play, player);
        if (first.IsWon)
        {
            // No refill was needed, so both parts are the same.
            return new(first, first);
        }

        play.BuyRefill();
        play.FinishTurn();
        return new(first, GoOn(play, player));
    }

    private static Part GoOn(LevelPlay play, IPlayer player)
    {
        var taps = Game.GoOn(play, player);
        return new(play.State.PreGameHasBeenWon, taps, play.State.PreGameHasBeenWon ? CollectCoins(play) : 0);
    }

    /// <summary>Every piece that is left pays one.</summary>
    private static int CollectCoins(LevelPlay play)
    {
        var coins = 0;
        // Events are read after each call of Rested, and counting stops once the level is cleared
        // or Rested returns false.
        while (play.State.Phase != LevelPhase.Cleared && play.Rested())
        {
            foreach (ref readonly var happened in play.Events.All)
            {
                coins += happened.Kind == BoardEventKind.CoinEarned ? 1 : 0;
            }
        }

        return coins;
    }
}
