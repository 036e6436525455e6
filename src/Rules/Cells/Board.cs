namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Which piece stands where. A cell holds one piece at most, and a piece stands on one cell.</summary>
public sealed class Board
{
    private static readonly int Types = Enum.GetValues<BubbleType>().Length;
    private static readonly int Colors = Enum.GetValues<BubbleColor>().Length;

    private readonly Piece?[] pieces = new Piece?[Grid.Size];
    private readonly byte[] links = new byte[Grid.Size];
    private readonly int[] countByType = new int[Types];
    private readonly int[] plainByColor = new int[Colors];
    private readonly PiecePool pool = new();

    internal Board(LevelLayout level) => Level = level;

    public LevelLayout Level { get; }

    public Piece? this[BubblePosition position] => Grid.Contains(position) ? pieces[Grid.CellAt(position)] : null;

    internal Piece? this[int cell] => pieces[cell];

    /// <summary>Changes with every change of the board.</summary>
    internal int Version { get; private set; }

    /// <summary>The columns in which a piece may have lost its hold, one bit each.</summary>
    internal int LooseColumns { get; set; }

    /// <summary>How the piece of every cell links up, see <see cref="Link"/>.</summary>
    internal ReadOnlySpan<byte> Links => links;

    public int Count(BubbleType type) => countByType[(int)type];

    /// <summary>The normal pieces and soap bubbles of a colour.</summary>
    public int CountPlain(BubbleColor color) => plainByColor[(int)color];

    /// <summary>The colours of normal pieces and soap bubbles that are on the board, one bit each.</summary>
    internal int ActiveColors
    {
        get
        {
            var colors = 0;
            for (var color = 0; color < plainByColor.Length; color++)
            {
                if (plainByColor[color] > 0)
                {
                    colors |= 1 << color;
                }
            }

            return colors;
        }
    }

    public bool AreThereAnyPowerups() =>
        Count(BubbleType.Dynamite) + Count(BubbleType.ColorBang) + Count(BubbleType.CrossColorChanger) + Count(BubbleType.ColorBomb) > 0;

    /// <summary>Lists the pieces that are wanted, in the order of their cells.</summary>
    internal void CollectPieces(Predicate<Piece> isWanted, List<Piece> found)
    {
        found.Clear();
        foreach (var cell in Level.Cells)
        {
            if (pieces[cell] is { } piece && isWanted(piece))
            {
                found.Add(piece);
            }
        }
    }

    /// <summary>Whether the top cell of every column is taken, so that nothing can be refilled.</summary>
    public bool IsPlayfieldFull()
    {
        for (var column = 0; column < Grid.Columns; column++)
        {
            if (Level.Column(column) is [.., var top] && pieces[top] is null)
            {
                return false;
            }
        }

        return true;
    }

    internal Piece Add(BubbleTypeWithColor identity, int cell)
    {
        if (pieces[cell] is { } occupant)
        {
            throw new InvalidOperationException($"No room for {identity}: {occupant} is there already.");
        }

        var piece = pool.Take(identity);
        if (identity.Type.HasHits)
        {
            piece.HitsLeft = Level.StartHits(cell);
        }

        Put(piece, cell);
        Count(piece, 1);
        return piece;
    }

    internal void Remove(Piece piece)
    {
        Clear(piece);
        Count(piece, -1);
        pool.Return(piece);
    }

    internal void Move(Piece piece, int cell)
    {
        Clear(piece);
        Put(piece, cell);
    }

    /// <summary>Moves several pieces at once, so that they may take each other's cells.</summary>
    internal void Move(ReadOnlySpan<Piece?> moved, ReadOnlySpan<int> cells)
    {
        foreach (var piece in moved)
        {
            if (piece is not null)
            {
                Clear(piece);
            }
        }

        for (var i = 0; i < moved.Length; i++)
        {
            if (moved[i] is not { } piece)
            {
                continue;
            }

            Put(piece, cells[i]);
            LooseColumns |= 1 << Grid.ColumnOf(cells[i]);
        }
    }

    /// <summary>Makes another kind or colour of a piece, which keeps its cell and what it carries.</summary>
    internal void Change(Piece piece, BubbleTypeWithColor identity)
    {
        Count(piece, -1);
        piece.Identity = identity;
        piece.HitsLeft = 1;
        piece.IsOpen = false;
        Count(piece, 1);
        Put(piece, piece.Cell);
        LooseColumns |= 1 << Grid.ColumnOf(piece.Cell);
    }

    internal void BeginInput() => pool.Recycle();

    private void Put(Piece piece, int cell)
    {
        pieces[cell] = piece;
        links[cell] = Link.Of(piece.Identity);
        piece.Cell = cell;
        Version++;
    }

    private void Clear(Piece piece)
    {
        pieces[piece.Cell] = null;
        links[piece.Cell] = Link.None;
        LooseColumns |= 1 << Grid.ColumnOf(piece.Cell);
        Version++;
    }

    private void Count(Piece piece, int change)
    {
        countByType[(int)piece.Type] += change;
        if (piece.Type.IsPlain)
        {
            plainByColor[(int)piece.Color] += change;
        }
    }
}
