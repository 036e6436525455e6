/*
 * Numbers the cells of a level so that players can keep boards in flat arrays. The constructor
 * fills the table from position to number first, because the neighbour lists are built with it.
 * Outlook relies on the order of Cells when it lets pieces fall.
 */
namespace Pelorin.LevelLab.Players;

/// <summary>The cells of a level by number, column by column and from the bottom up, for players that think ahead.</summary>
internal sealed class BoardView
{
    private const int LowestRow = -5;
    private const int Rows = 15;

    private readonly int[] numbers = new int[9 * Rows];

    public BoardView(LevelLayout level)
    {
        Cells = [.. level.GetAllValidBubblePositions()];
        for (var cell = 0; cell < Cells.Length; cell++)
        {
            numbers[IndexOf(Cells[cell])] = cell;
        }

        var all = Cells.ToHashSet();
        // Positions outside the level are dropped before they are numbered, since their entry in
        // the table would be 0, like that of the first cell.
        Neighbors = [.. Cells.Select(cell => cell.GetNeighbors().Where(all.Contains).Select(NumberOf).ToArray())];
    }

    public BubblePosition[] Cells { get; }

    public int[][] Neighbors { get; }

    public int NumberOf(BubblePosition cell) => numbers[IndexOf(cell)];

    public void FindPowerups(LevelPlay play, List<Piece> powerups)
    {
        powerups.Clear();
        if (!play.Board.AreThereAnyPowerups())
        {
            return;
        }

        foreach (var cell in Cells)
        {
            if (play.Board[cell] is { Type.IsPowerup: true } powerup)
            {
                powerups.Add(powerup);
            }
        }
    }

    /// <summary>
    /// Column 0, row -5 gives 0, and column 8, row 9 gives 134, the last entry.
    /// </summary>
    private static int IndexOf(BubblePosition cell) => cell.Column * Rows + cell.Row - LowestRow;
}
