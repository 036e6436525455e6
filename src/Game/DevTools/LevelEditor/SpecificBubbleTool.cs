namespace Pelorin.LevelEditor;

/// <summary>Puts a piece on a cell. A click on the same piece once more gives it the next number: hits, or what a generator makes.</summary>
public sealed class SpecificBubbleTool(GridToolTypes type, string hint, Func<BubbleTypeWithColor> piece, int hits = 1) : IGridTool
{
    private const int MostHits = 3;
    private const int MostRecipes = 9;

    public GridToolTypes Type => type;

    public string Hint => hint;

    public BubbleTypeWithColor Piece => piece();

    public int Hits => hits;

    /// <summary>Pots and padlocks belong to their cells, and leave them only with everything else.</summary>
    public bool TryUse(ref CellSign? cell, bool isClick)
    {
        if (cell is not { } old)
        {
            return Piece.Type == BubbleType.Nothing;
        }

        if (Piece.Type == BubbleType.Nothing)
        {
            cell = old.Piece.Type is BubbleType.Nothing or BubbleType.FlowerPot or BubbleType.PadlockBlocker ? CellSign.Empty : old with { Piece = Piece, Count = 1 };
            return true;
        }

        if (old.Piece.Type is BubbleType.FlowerPot or BubbleType.PadlockBlocker)
        {
            return false;
        }

        cell = old with { Piece = Piece, Count = isClick && old.Piece == Piece && old.Count >= hits ? NextNumber(old.Count) : hits };
        return true;
    }

    private int NextNumber(int number) => Piece.Type switch
    {
        { HasHits: true } => number % MostHits + 1,
        BubbleType.Generator => number % MostRecipes + 1,
        _ => 1,
    };
}
