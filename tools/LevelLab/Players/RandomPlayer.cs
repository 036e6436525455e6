namespace Pelorin.LevelLab.Players;

internal sealed class RandomPlayer(BoardView board, int seed) : IPlayer
{
    private readonly Random random = new(seed);

    public BubblePosition Choose(LevelPlay play)
    {
        var groups = play.Groups.All;
        var powerups = board.FindPowerups(play);
        var choice = random.Next(groups.Length + powerups.Count);
        return choice < groups.Length ? groups[choice].First : powerups[choice - groups.Length].Position;
    }
}
