/*
 * Records board events in an array that is reused from input to input. Begin opens a run by
 * setting the stage, raising the step and returning Ring to 0; the private Add stamps all three on
 * each event. So Begin has to come before the events of its run, and Ring has to be set before
 * those of a further ring.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Everything that the last input did, in order. The next input begins the list anew.</summary>
public sealed class BoardEvents
{
    private BoardEvent[] events = new BoardEvent[256];
    private int count;
    private int step;
    private BoardStage stage;

    /// <summary>
    /// A view of the array, not a copy: after Clear, new events overwrite what it shows.
    /// </summary>
    public ReadOnlySpan<BoardEvent> All => events.AsSpan(0, count);

    /// <summary>The ring that the following events belong to.</summary>
    internal int Ring { get; set; }

    internal void Clear()
    {
        // The array keeps its size and its old entries; only the count hides them. The next Begin
        // makes step 1.
        count = 0;
        step = 0;
    }

    /// <summary>Begins a run of events that are shown together.</summary>
    internal void Begin(BoardStage stage)
    {
        this.stage = stage;
        step++;
        Ring = 0;
    }

    internal void Add(BoardEventKind kind, int amount = 0) => Add(kind, 0, default, default, default, amount, default);

    internal void Add(BoardEventKind kind, Piece piece, int amount = 0) =>
        Add(kind, piece.Id, piece.Identity, piece.Position, piece.Position, amount, default);

    internal void AddAt(BoardEventKind kind, int cell) =>
        Add(kind, 0, default, Grid.PositionOf(cell), Grid.PositionOf(cell), 0, default);

    /// <summary>
    /// Call this after the piece has moved: the start comes from the argument, the end from where
    /// the piece stands now.
    /// </summary>
    internal void Moved(BoardEventKind kind, Piece piece, int from) =>
        Add(kind, piece.Id, piece.Identity, Grid.PositionOf(from), piece.Position, 0, default);

    internal void Removed(Piece piece, BubbleDisposeReasons reason) =>
        Add(BoardEventKind.Removed, piece.Id, piece.Identity, piece.Position, piece.Position, 0, reason);

    /// <summary>
    /// Call this after the change, since the event takes the identity that the piece has now.
    /// </summary>
    internal void Changed(Piece piece, BubbleDisposeReasons reason) =>
        Add(BoardEventKind.Changed, piece.Id, piece.Identity, piece.Position, piece.Position, 0, reason);

    /// <summary>
    /// Amount carries the padlock's piece number here, not a quantity.
    /// </summary>
    internal void KeyFlew(Piece key, Piece padlock) =>
        Add(BoardEventKind.KeyFlew, key.Id, key.Identity, key.Position, padlock.Position, padlock.Id, default);

    internal void Combined(Piece moving, Piece waiting) =>
        Add(BoardEventKind.PowerupsCombined, moving.Id, moving.Identity, moving.Position, waiting.Position, waiting.Id, default);

    /// <summary>
    /// Identity joins the paint with the changer's type, in place of the changer's own colour, and
    /// Amount holds the direction.
    /// </summary>
    internal void BrushMoved(Piece changer, BubbleColor paint, int from, int to, Direction direction) =>
        Add(BoardEventKind.BrushMoved, changer.Id, new(paint, changer.Type), Grid.PositionOf(from), Grid.PositionOf(to), (int)direction, default);

    internal void Collected(ObjectiveProgress objective, BubblePosition position, int piece) =>
        Add(BoardEventKind.Collected, piece, default, position, position, objective.Number, default);

    private void Add(
        BoardEventKind kind,
        int piece,
        BubbleTypeWithColor identity,
        BubblePosition from,
        BubblePosition to,
        int amount,
        BubbleDisposeReasons reason)
    {
        if (count == events.Length)
        {
            // The 257th event of an input grows the array from 256 to 512, and later inputs keep
            // that room.
            Array.Resize(ref events, count * 2);
        }

        events[count++] = new(kind, stage, (byte)Ring, reason, step, piece, amount, identity, from, to);
    }
}
