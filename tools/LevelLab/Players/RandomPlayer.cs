/*
 * Picks evenly among groups and powerups with one draw: with 5 groups and 2 powerups, 0 to 4 mean
 * a group, 5 and 6 a powerup.
 */
namespace Pelorin.LevelLab.Players;

internal sealed class RandomPlayer(BoardView board, int seed) : IPlayer
{
    private readonly Random random = new(seed);
    private readonly List<Piece> powerups = [];

    public BubblePosition Choose(LevelPlay play)
    {
        var groups = play.Groups.All;
        board.FindPowerups(play, powerups);
        var choice = random.Next(groups.Length + powerups.Count);
        return choice < groups.Length ? groups[choice].First : powerups[choice - groups.Length].Position;
    }
}
