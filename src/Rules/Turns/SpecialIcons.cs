/*
 * Compares each piece's icon with the reward for a group of its size and reports only the icons
 * that change. The board's version tells whether the groups may have changed since the last
 * marking.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Marks the pieces of large groups with the powerup that the group would leave.</summary>
internal sealed class SpecialIcons(Board board, BoardEvents events, LevelState state, BubbleGroups groups, PowerupRewards rewards)
{
    private int markedVersion = -1;

    public void Update()
    {
        // Once the level is won, the version no longer matters: the icons have to go even if no
        // piece has moved.
        if (markedVersion == board.Version && !state.PreGameHasBeenWon)
        {
            return;
        }

        markedVersion = board.Version;
        events.Begin(BoardStage.Outcome);
        foreach (var cell in board.Level.Cells)
        {
            // A padlock key must not be overwritten by a powerup icon, and crystal blockers get
            // none.
            if (board[cell] is not { } piece || piece.Icon == IconTypes.PadlockKey || piece.Type == BubbleType.CrystalBlocker)
            {
                continue;
            }

            var icon = state.PreGameHasBeenWon ? IconTypes.None : IconFor(rewards.RewardFor(groups.SizeAt(cell)));
            if (piece.Icon == icon)
            {
                continue;
            }

            piece.Icon = icon;
            events.Add(BoardEventKind.IconChanged, piece, (int)icon);
        }
    }

    /// <summary>
    /// Rewards without an icon of their own, and groups too small for a reward, end in None.
    /// </summary>
    private static IconTypes IconFor(BubbleType powerup) => powerup switch
    {
        BubbleType.Dynamite => IconTypes.Dynamite,
        BubbleType.CrossColorChanger => IconTypes.CrossColorChanger,
        BubbleType.ColorBomb => IconTypes.ColorBomb,
        _ => IconTypes.None,
    };
}
