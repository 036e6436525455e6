/*
 * Keeps its own picture of the board, built from the events of a play. Follow goes through all
 * events in order and checks each against what is known of its piece; Compare then holds the
 * result against the real board. Kinds that move or change no piece, such as an opened flower, are
 * passed over.
 */
namespace Pelorin.Tests.Board;

/// <summary>Follows a level by its events alone, like the screen does, and fails when they don't add up to the board.</summary>
internal sealed class EventReplay(LevelPlay play)
{
    private readonly Dictionary<int, (BubbleTypeWithColor Identity, BubblePosition Position)> pieces = [];
    /// <summary>
    /// Numbers of removed pieces; none may be given out again.
    /// </summary>
    private readonly HashSet<int> gone = [];
    private readonly BubblePosition[] cells = [.. play.Board.Level.GetAllValidBubblePositions()];

    public void Follow()
    {
        foreach (var happened in play.Events.All)
        {
            Follow(happened);
        }
    }

    /// <summary>Checks that every piece stands where the events have put it, that none floats and that there is no other.</summary>
    public void Compare()
    {
        var standing = 0;
        var below = cells[0];
        foreach (var cell in cells)
        {
            // The cells of a column come one after another, from the bottom up, so the previous
            // cell is the one below. The first cell is compared with itself and never counts as
            // above room.
            var isAboveRoom = below.Column == cell.Column && below != cell && play.Board[below] is null;
            below = cell;
            if (play.Board[cell] is not { } piece)
            {
                continue;
            }

            Assert.False(isAboveRoom && !piece.Type.IsFixed, "A piece floats.");
            standing++;
            // A piece that no event has announced isn't in the dictionary, and the lookup throws.
            if (pieces[piece.Id] != (piece.Identity, cell))
            {
                Assert.Fail($"{piece} was last seen as {pieces[piece.Id]}.");
            }
        }

        // Every piece on the board was found above, so equal counts mean that the events know of
        // no further one.
        Assert.Equal(pieces.Count, standing);
    }

    private void Follow(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.Spawned or BoardEventKind.Produced or BoardEventKind.Appeared:
                Assert.False(gone.Contains(happened.Piece), "A piece came back with the number of another.");
                // Throws if the number is still in use.
                pieces.Add(happened.Piece, (happened.Identity, happened.To));
                break;
            case BoardEventKind.Fell or BoardEventKind.Carried or BoardEventKind.Traded:
                Expect(happened, happened.Identity);
                pieces[happened.Piece] = (happened.Identity, happened.To);
                break;
            case BoardEventKind.Changed:
                // The event carries the new identity, so only the place can be checked against it;
                // the old identity is compared with itself.
                Expect(happened, pieces[happened.Piece].Identity);
                pieces[happened.Piece] = (happened.Identity, happened.To);
                break;
            case BoardEventKind.Removed:
                Expect(happened, happened.Identity);
                pieces.Remove(happened.Piece);
                gone.Add(happened.Piece);
                break;
        }
    }

    private void Expect(BoardEvent happened, BubbleTypeWithColor identity)
    {
        if (pieces[happened.Piece] != (identity, happened.From))
        {
            Assert.Fail($"{happened} happened to {pieces[happened.Piece]}.");
        }
    }
}
