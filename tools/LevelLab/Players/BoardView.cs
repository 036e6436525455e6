namespace Pelorin.LevelLab.Players;

/// <summary>The cells of a level by number, column by column and from the bottom up, for players that think ahead.</summary>
internal sealed class BoardView
{
    private readonly List<Piece> powerups = [];

    public BoardView(LevelLayout level)
    {
        Cells = [.. level.GetAllValidBubblePositions()];
        var numbers = Cells.Select((cell, number) => (cell, number)).ToDictionary();
        Neighbors = [.. Cells.Select(cell => cell.GetNeighbors().Where(numbers.ContainsKey).Select(neighbor => numbers[neighbor]).ToArray())];
        NumberOf = numbers;
    }

    public BubblePosition[] Cells { get; }

    public int[][] Neighbors { get; }

    public IReadOnlyDictionary<BubblePosition, int> NumberOf { get; }

    public IReadOnlyList<Piece> FindPowerups(LevelPlay play)
    {
        powerups.Clear();
        if (!play.Board.AreThereAnyPowerups())
            return powerups;

        foreach (var cell in Cells)
        {
            if (play.Board[cell] is { Type.IsPowerup: true } powerup)
                powerups.Add(powerup);
        }

        return powerups;
    }
}
