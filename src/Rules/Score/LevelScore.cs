/*
 * Prices popped pieces, groups and clearing bonuses, and credits the points to the highscore
 * objectives. AddGroup and AddPiece announce the points, add them to the last highscore objective
 * and then check whether the surplus earns bonus powerups. AddBonus credits every highscore
 * objective instead and skips that check.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Works out what pieces are worth. Every refill raises it; carpets and multipliers do so for their cells.</summary>
public sealed class LevelScore
{
    private readonly Board board;
    private readonly BoardEvents events;
    private readonly BoardConstants constants;
    private readonly Carpets carpets;
    private readonly Refills refills;
    private readonly LevelObjectives objectives;
    private readonly LevelState state;
    private readonly ObjectiveProgress[] highscores;

    internal LevelScore(
        Board board,
        BoardEvents events,
        BoardConstants constants,
        LevelState state,
        Carpets carpets,
        Refills refills,
        LevelObjectives objectives)
    {
        this.board = board;
        this.events = events;
        this.constants = constants;
        this.carpets = carpets;
        this.refills = refills;
        this.objectives = objectives;
        this.state = state;
        // Picked once, in the order of the objectives; scoring and bonus powerups both depend on
        // which one comes last.
        highscores = [.. objectives.All.Where(objective => objective.Type == ObjectiveType.Highscore)];
    }

    /// <summary>The powerups that points beyond the target have earned and that are not yet on the board.</summary>
    public int BonusPowerups { get; internal set; }

    public int CalculateSingleBubbleScore(Piece piece, BubblePosition position)
    {
        if (!piece.Type.IsPlain)
        {
            return 0;
        }

        // Before any refill a piece is worth 50, after two refills 50 * 3 = 150.
        var points = 50 * (refills.Count + 1);
        var cell = Grid.CellAt(position);
        // A multiplier cell wins over carpet; the two never combine. At 50 points a factor of 3
        // gives 150, while carpet gives 50 * 3 / 2 = 75. Multiplying before dividing keeps the
        // half that 3 / 2 would drop in whole numbers.
        return board.Level.SpecialCell(cell) is { Type: SpecialCellType.Multiplicator, Id: var factor } ? factor * points
            : carpets.IsLaid(cell) ? points * 3 / 2
            : points;
    }

    /// <summary>What a popped group is worth: soap and obstacles in it add nothing.</summary>
    public int CalculateClusterScore(List<Piece> pieces)
    {
        var points = 0;
        foreach (var piece in pieces)
        {
            // Stricter than the IsPlain test for a single piece, so other plain pieces count when
            // scored alone but not within a group.
            if (piece.Type == BubbleType.Normal)
            {
                points += CalculateSingleBubbleScore(piece, piece.Position);
            }
        }

        return points;
    }

    public int CalculateCompleteColorScore() => constants.PointsForColourCleared * (refills.Count + 1);

    public int CalculateCompleteFieldScore() => constants.PointsForFieldCleared * (refills.Count + 1);

    internal void AddGroup(List<Piece> members, Piece tapped)
    {
        var points = CalculateClusterScore(members);
        events.Add(BoardEventKind.GroupScored, tapped, points);
        Add(points);
        EarnBonusPowerups();
    }

    internal void AddPiece(Piece piece)
    {
        var points = CalculateSingleBubbleScore(piece, piece.Position);
        events.Add(BoardEventKind.PieceScored, piece, points);
        Add(points);
        EarnBonusPowerups();
    }

    /// <summary>Adds what clearing a colour or the whole field is worth.</summary>
    internal void AddBonus(int points)
    {
        foreach (var objective in highscores)
        {
            Add(objective, points);
        }
    }

    private void Add(int points)
    {
        // Without a highscore objective the points are announced but kept nowhere.
        if (highscores is [.., var last])
        {
            Add(last, points);
        }
    }

    private void Add(ObjectiveProgress objective, int points)
    {
        objective.CurrentScore += points;
        // Reaching the target exactly is enough, and points keep adding up after that, which is
        // what bonus powerups are counted from.
        if (objective.CurrentScore >= objective.RequiredScore)
        {
            objectives.Finish(objective);
        }
    }

    private void EarnBonusPowerups()
    {
        var block = constants.AmountForHighScoreObjectiveBonusPowerups;
        var most = constants.MaxHighScoreObjectiveBonusPowerups;
        // Nothing is earned until the last highscore objective is finished, nor once the game is
        // won. The test for block also guards the division below against zero.
        if (highscores is not [.., { IsFinished: true } highscore] || state.GameHasBeenWon || block <= 0 || BonusPowerups >= most)
        {
            return;
        }

        // A full block is not enough: the points have to go beyond it.
        var excess = highscore.CurrentScore - highscore.RequiredScore - BonusPowerups * block;
        if (excess <= block)
        {
            return;
        }

        // With a block of 1000 and none earned yet, an excess of 1000 gives nothing, 1001 gives
        // one and 2000 gives two. The total is then capped at the maximum.
        var gained = excess / block;
        BonusPowerups = Math.Min(most, BonusPowerups + gained);
        events.Add(BoardEventKind.BonusPowerupsEarned, gained);
    }
}
