namespace Pelorin.LevelLab.Players;

internal sealed class GreedyPlayer(BoardView board) : IPlayer
{
    public BubblePosition Choose(LevelPlay play)
    {
        if (board.FindPowerups(play) is [var powerup, ..])
            return powerup.Position;

        Group largest = default;
        foreach (var group in play.Groups.All)
        {
            if (group.Size > largest.Size)
                largest = group;
        }

        return largest.First;
    }
}
