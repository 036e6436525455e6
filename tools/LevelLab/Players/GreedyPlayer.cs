/*
 * Taps the first powerup in cell order if there is one, and otherwise the largest group. Of groups
 * of equal size the first wins, because only a larger one replaces it.
 */
namespace Pelorin.LevelLab.Players;

internal sealed class GreedyPlayer(BoardView board) : IPlayer
{
    private readonly List<Piece> powerups = [];

    public BubblePosition Choose(LevelPlay play)
    {
        board.FindPowerups(play, powerups);
        if (powerups is [var powerup, ..])
        {
            return powerup.Position;
        }

        Group largest = default;
        foreach (var group in play.Groups.All)
        {
            if (group.Size > largest.Size)
            {
                largest = group;
            }
        }

        return largest.First;
    }
}
