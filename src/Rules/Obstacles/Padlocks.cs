namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// Padlocks and the pieces that carry their keys. When such a piece goes, its key flies to the padlock and opens it.
/// </summary>
internal sealed class Padlocks(Board board, BoardEvents events, BoardRandom random)
{
    private readonly List<Piece> padlocks = [];
    private readonly List<Piece> opening = [];
    private int nextId;

    /// <summary>Hands out the level's keys, those without a padlock of their own at random.</summary>
    public void HandOutKeys()
    {
        var keys = new List<Piece>();
        foreach (var cell in board.Level.Cells)
        {
            if (board[cell] is not { } piece)
            {
                continue;
            }

            var special = board.Level.SpecialCell(cell);
            if (special.Type == SpecialCellType.Padlock)
            {
                piece.LockId = special.Id;
                padlocks.Add(piece);
            }
            else if (special.Type == SpecialCellType.PadlockKey)
            {
                Carry(piece, special.Id);
                keys.Add(piece);
            }
        }

        PairTheRest(keys);

        // A level may lay the mark of a padlock under another piece. It counts when keys are paired, but nothing opens there.
        padlocks.RemoveAll(static piece => piece.Type != BubbleType.PadlockBlocker);
    }

    /// <summary>Gives a piece the key of a padlock that has none yet, if there is one.</summary>
    public void GiveKey(Piece piece)
    {
        if (padlocks.Find(IsWithoutKey) is { } padlock)
        {
            Pair(padlock, piece);
        }
    }

    public void ReleaseKey(Piece piece)
    {
        if (!piece.IsKeyBubble || FindPadlock(piece.PadlockId) is not { } padlock)
        {
            return;
        }

        events.KeyFlew(piece, padlock);
        if (!opening.Contains(padlock))
        {
            opening.Add(padlock);
        }
    }

    /// <summary>Opens the padlocks that keys have flown to. Answers whether there were any.</summary>
    public bool Open(Removals removals)
    {
        if (opening.Count == 0)
        {
            return false;
        }

        events.Begin(BoardStage.Unlock);
        foreach (var padlock in opening)
        {
            padlocks.Remove(padlock);
            removals.Remove(padlock, BubbleDisposeReasons.StandardDispose);
        }

        opening.Clear();
        return true;
    }

    private Piece? FindPadlock(int id) => padlocks.Find(padlock => padlock.LockId == id);

    private static bool IsWithoutKey(Piece padlock) => padlock.LockId == Piece.NoPadlock;

    private void PairTheRest(List<Piece> keys)
    {
        var free = padlocks.Where(IsWithoutKey).ToArray();
        var loose = keys.Where(key => !key.IsKeyBubble).ToArray();
        if (free.Length != loose.Length && board.Level.Record.GeneratorConfigs.Count == 0)
        {
            return;
        }

        nextId = padlocks.Select(padlock => padlock.LockId).DefaultIfEmpty(-1).Max() + 1;
        random.Shuffle(free.AsSpan());
        foreach (var (padlock, key) in free.Zip(loose))
        {
            Pair(padlock, key);
        }
    }

    private void Pair(Piece padlock, Piece key)
    {
        padlock.LockId = nextId;
        Carry(key, nextId);
        nextId++;
    }

    private void Carry(Piece piece, int padlockId)
    {
        piece.PadlockId = padlockId;
        piece.Icon = IconTypes.PadlockKey;
        events.Add(BoardEventKind.KeyGiven, piece);
    }
}
