/*
 * Taps the smallest group, the first one if several are equally small. Powerups are looked up only
 * when there are no groups; one must exist then, as a player isn't asked when nothing can be
 * tapped.
 */
namespace Pelorin.LevelLab.Players;

internal sealed class PatientPlayer(BoardView board) : IPlayer
{
    private readonly List<Piece> powerups = [];

    public BubblePosition Choose(LevelPlay play)
    {
        Group smallest = default;
        foreach (var group in play.Groups.All)
        {
            if (smallest.Size == 0 || group.Size < smallest.Size)
            {
                smallest = group;
            }
        }

        if (smallest.Size > 0)
        {
            return smallest.First;
        }

        board.FindPowerups(play, powerups);
        return powerups[0].Position;
    }
}
