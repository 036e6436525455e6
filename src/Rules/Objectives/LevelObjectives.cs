namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Counts what the player collects. The level is won once every objective has reported itself done.</summary>
public sealed class LevelObjectives
{
    private readonly Board board;
    private readonly BoardEvents events;
    private readonly LevelState state;
    private readonly ObjectiveProgress[] objectives;

    internal LevelObjectives(IReadOnlyList<ObjectiveDataForConfig> data, Board board, BoardEvents events, LevelState state)
    {
        this.board = board;
        this.events = events;
        this.state = state;
        objectives = [.. data.Reverse().Select((objective, number) => new ObjectiveProgress(objective, number))];
        foreach (var soap in objectives.Where(static objective => objective.Type == ObjectiveType.SoapBubble))
        {
            soap.CurrentCount = CountSoap(soap, board.Level.StartPiece);
        }
    }

    /// <summary>The last one of the record first.</summary>
    public IReadOnlyList<ObjectiveProgress> All => objectives;

    public int FinishedObjectives { get; private set; }

    /// <summary>Nothing is missing any more, though some of it may still be on its way to its counter.</summary>
    public bool AreReached => objectives.Length > 0 && Array.TrueForAll(objectives, IsReached);

    public bool IsAnyObjectiveFlying()
    {
        foreach (var objective in objectives)
        {
            if (objective.IconsInFlight > 0)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The colours that pieces are still collected in.</summary>
    public IEnumerable<BubbleColor> GetNeededColors() =>
        objectives.Where(objective => objective.Type == ObjectiveType.Bubble && objective.Piece.Color != BubbleColor.Random)
            .Select(objective => objective.Piece.Color);

    /// <summary>The objectives that a few well-aimed blows would finish.</summary>
    public IEnumerable<BubbleObjectiveWithCount> GetCloseToFinishedObjectives(int threshold) =>
        objectives.Where(objective => objective.CurrentCount > 0 && objective.CurrentCount <= threshold && CanBeHammered(objective))
            .Select(objective => new BubbleObjectiveWithCount(objective.CurrentCount, objective.Piece.Type, objective.Piece.Color));

    internal void Removed(Piece piece, BubbleDisposeReasons reason)
    {
        foreach (var objective in objectives)
        {
            if (objective.CurrentCount > 0 && objective.Wants(piece) && Counts(piece, reason))
            {
                Collect(objective, piece.Position, piece.Id);
            }
        }
    }

    /// <summary>A powerup has taken the place of a piece.</summary>
    internal void Replaced(Piece piece)
    {
        foreach (var objective in objectives)
        {
            if (objective.Type != ObjectiveType.Icon && objective.Wants(piece))
            {
                Collect(objective, piece.Position, piece.Id);
            }
        }
    }

    internal void PotTurned(Piece pot)
    {
        foreach (var objective in objectives)
        {
            if (objective.Type == ObjectiveType.Bubble && objective.Piece.Type == BubbleType.FlowerPot)
            {
                Collect(objective, pot.Position, pot.Id);
            }
        }
    }

    internal void CarpetLaid(BubblePosition position)
    {
        foreach (var objective in objectives)
        {
            if (objective.Type == ObjectiveType.Carpet)
            {
                Collect(objective, position, 0);
            }
        }
    }

    /// <summary>All soap on the board is to be cleared, also what has come up since the start.</summary>
    internal void RecountSoap()
    {
        foreach (var objective in objectives)
        {
            if (objective.Type != ObjectiveType.SoapBubble)
            {
                continue;
            }

            objective.CurrentCount = CountSoap(objective, cell => board[cell]?.Identity ?? default);
            if (objective is { CurrentCount: 0, IconsInFlight: 0 })
            {
                Finish(objective);
            }
        }
    }

    internal void IconArrived(int number)
    {
        var objective = objectives[number];
        objective.IconsInFlight = Math.Max(0, objective.IconsInFlight - 1);
        if (objective.CurrentCount <= 0 && !state.GameHasBeenWon)
        {
            Finish(objective);
        }
    }

    internal void Finish(ObjectiveProgress objective)
    {
        if (objective.IsFinished)
        {
            return;
        }

        objective.IsFinished = true;
        FinishedObjectives++;
        events.Add(BoardEventKind.ObjectiveFinished, objective.Number);

        if (FinishedObjectives == objectives.Length && !state.PreGameHasBeenWon)
        {
            state.Phase = LevelPhase.ObjectivesDone;
            events.Add(BoardEventKind.ObjectivesDone);
        }
    }

    /// <summary>Clearing the board for bought turns collects nothing but padlocks. Pots count when they turn.</summary>
    private static bool Counts(Piece piece, BubbleDisposeReasons reason) =>
        piece.Type != BubbleType.FlowerPot && (reason != BubbleDisposeReasons.RefillBought || piece.Type == BubbleType.PadlockBlocker);

    /// <summary>As long as any soap is left, it may spread to a piece of the colour that is wanted.</summary>
    private bool IsReached(ObjectiveProgress objective) => objective.IsFinished
        || objective.Missing == 0 && (objective.Type != ObjectiveType.SoapBubble || board.Count(BubbleType.SoapBubble) == 0);

    private static bool CanBeHammered(ObjectiveProgress objective) =>
        objective.Type == ObjectiveType.SoapBubble
        || objective.Piece.Type is not (BubbleType.Nothing or BubbleType.SoapBubble) and { IsPowerup: false, IsBlastProof: false };

    private int CountSoap(ObjectiveProgress objective, Func<int, BubbleTypeWithColor> pieceOn)
    {
        var count = 0;
        foreach (var cell in board.Level.Cells)
        {
            count += objective.Wants(pieceOn(cell)) ? 1 : 0;
        }

        return count;
    }

    private void Collect(ObjectiveProgress objective, BubblePosition position, int piece)
    {
        objective.CurrentCount--;
        objective.IconsInFlight++;
        events.Collected(objective, position, piece);
    }
}
