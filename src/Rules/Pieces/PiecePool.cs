namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Makes pieces, and uses removed ones again once nobody looks at them any more.</summary>
internal sealed class PiecePool
{
    private readonly Stack<Piece> free = [];
    private readonly List<Piece> removed = [];
    private int lastId;

    public Piece Take(BubbleTypeWithColor identity)
    {
        var piece = free.TryPop(out var used) ? used : new Piece();
        piece.Id = ++lastId;
        piece.Identity = identity;
        piece.HitsLeft = 1;
        piece.IsOpen = false;
        piece.PadlockId = Piece.NoPadlock;
        piece.LockId = Piece.NoPadlock;
        piece.Icon = IconTypes.None;
        return piece;
    }

    public void Return(Piece piece) => removed.Add(piece);

    /// <summary>Called when an input begins: what the last one removed may now be used again.</summary>
    public void Recycle()
    {
        foreach (var piece in removed)
        {
            free.Push(piece);
        }

        removed.Clear();
    }
}
