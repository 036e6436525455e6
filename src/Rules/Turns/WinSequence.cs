namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// What a won level does by itself: fireworks, a last refill, the powerups that the score has earned, and then the board takes
/// itself apart. Each step begins when everything has come to rest.
/// </summary>
internal sealed class WinSequence(
    BoardEvents events, LevelState state, Refills refills, BonusPowerups bonusPowerups, Dismantling dismantling)
{
    /// <summary>Takes the next step. Answers whether there was one.</summary>
    public bool GoOn()
    {
        switch (state.Phase)
        {
            case LevelPhase.ObjectivesDone:
                Enter(LevelPhase.Fireworks);
                return true;

            case LevelPhase.Fireworks:
                Enter(LevelPhase.LastRefill);
                refills.Refill();
                return true;

            case LevelPhase.LastRefill when bonusPowerups.Any:
                Enter(LevelPhase.BonusPowerups);
                bonusPowerups.Place();
                return true;

            case LevelPhase.LastRefill or LevelPhase.BonusPowerups:
                Enter(LevelPhase.Dismantling);
                return true;

            case LevelPhase.Dismantling:
                if (!dismantling.TakeApart())
                {
                    Enter(LevelPhase.Cleared);
                }

                return true;

            default:
                return false;
        }
    }

    private void Enter(LevelPhase phase)
    {
        state.Phase = phase;
        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.PhaseBegan, (int)phase);
    }
}
