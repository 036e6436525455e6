/*
 * Pops a group in a fixed order: bonuses compare it with the board as it stood at the tap, the
 * rules around it react, and the hits on its members come last. Falling is left to the caller.
 * Once GameHasBeenWon is set, a group still scores but brings no bonus and leaves no powerup.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Everything that a tap on a group does, up to the point where pieces begin to fall.</summary>
internal sealed class GroupPops(
    Board board,
    BoardEvents events,
    LevelState state,
    BubbleGroups groups,
    LevelScore score,
    Hits hits,
    Carpets carpets,
    ClosedFlowers flowers,
    FlowerShelves shelves,
    SoapBubbles soap,
    PowerupRewards rewards)
{
    private readonly List<Piece> members = [];

    public void Pop(Piece tapped, Group group)
    {
        groups.CollectMembers(tapped.Position, members);

        events.Begin(BoardStage.Pop);
        events.Add(BoardEventKind.GroupTapped, tapped, members.Count);
        if (!state.GameHasBeenWon)
        {
            RewardClearing(group, tapped);
        }

        score.AddGroup(members, tapped);

        soap.GroupPopped();
        carpets.SpreadUnder(members);
        flowers.CloseAllBut(members);
        shelves.PoppedBeside(members);
        if (!state.GameHasBeenWon)
        {
            rewards.GroupPopped(members, tapped, group.Size);
        }

        soap.WashOffBeside(members, group.Color);
        foreach (var piece in members)
        {
            events.Ring = Grid.Distance(piece.Cell, tapped.Cell);
            // A member that has made room for a powerup no longer holds its cell, and Hit skips
            // it. This reason adds no points, as AddGroup has scored the group.
            hits.Hit(piece, BubbleDisposeReasons.ConnectionDestroyed);
        }
    }

    private void RewardClearing(Group group, Piece tapped)
    {
        // If 7 normal pieces are left and the group holds all 7, only the field bonus is paid; the
        // colour is not checked.
        if (board.Count(BubbleType.Normal) == group.NormalPieces)
        {
            events.Add(BoardEventKind.FieldCleared, tapped, score.CalculateCompleteFieldScore());
            score.AddBonus(score.CalculateCompleteFieldScore());
        }
        else if (board.CountPlain(group.Color) == group.Size)
        {
            events.Add(BoardEventKind.ColorCleared, tapped, score.CalculateCompleteColorScore());
            score.AddBonus(score.CalculateCompleteColorScore());
        }
    }
}
