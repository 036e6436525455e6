/*
 * Chooses a tap by weighing the open goals against the board that each group would leave. Choose
 * refreshes the wishes, then taps a powerup if there are no groups or more than two powerups, and
 * otherwise leaves the choice to ChooseGroup.
 */
namespace Pelorin.LevelLab.Players;

internal sealed class CarefulPlayer(BoardView board) : IPlayer
{
    /// <summary>More powerups than these get in the way.</summary>
    private const int SavedPowerups = 2;

    private readonly Outlook outlook = new(board);
    private readonly Wishes wishes = new(board);
    private readonly List<Piece> powerups = [];
    private readonly List<Piece> members = [];

    public BubblePosition Choose(LevelPlay play)
    {
        wishes.LookAt(play);
        board.FindPowerups(play, powerups);
        return play.Groups.All.Length == 0 || powerups.Count > SavedPowerups
            ? powerups.MaxBy(wishes.Around)!.Position
            : ChooseGroup(play);
    }

    private BubblePosition ChooseGroup(LevelPlay play)
    {
        var best = (Worth: int.MinValue, Tap: default(BubblePosition));
        outlook.LookAt(play);
        foreach (var group in play.Groups.All)
        {
            play.Groups.CollectMembers(group.First, members);
            // With 12 pieces left in groups, a group of 4 and wishes of 3, this is 12 + 8 + 6 =
            // 26. On a tie the earlier group stays.
            var worth = outlook.PiecesInGroupsWithout(members) + 2 * group.Size + 2 * wishes.Of(members);
            if (worth > best.Worth)
            {
                best = (worth, group.First);
            }
        }

        return best.Tap;
    }
}
