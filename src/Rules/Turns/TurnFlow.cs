namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Decides how a level goes on when nothing on the board can be tapped any more.</summary>
internal sealed class TurnFlow(Board board, BoardEvents events, LevelState state, BubbleGroups groups, Refills refills, Bones bones)
{
    /// <summary>
    /// Refills the board if it has room and no group. Bought turns fill it in any case: below soap that closes it, and also where a
    /// generator has already made a group. A bone that is about to leave may still free the way, so it goes first.
    /// </summary>
    public bool RefillIfStuck()
    {
        var isStuck = groups.All.Length == 0 && !board.IsPlayfieldFull();
        if (state.PreGameHasBeenWon || bones.IsAnyAtTheBottom() || !(isStuck || refills.NextIsFree))
        {
            return false;
        }

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.RefillDetected);
        refills.Refill();
        return true;
    }

    public bool LoseIfStuck()
    {
        if (state.PreGameHasBeenWon || state.GameOver || groups.All.Length > 0 || board.AreThereAnyPowerups())
        {
            return false;
        }

        state.GameOver = true;
        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.GameOver);
        return true;
    }
}
