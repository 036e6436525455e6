namespace Pelorin.BubbleMinigame.Rules;

/// <summary>One thing that happened on the board, with all that the screen needs to show it.</summary>
/// <param name="Step">Counts the runs of one input. The events of a run begin together, ring after ring.</param>
/// <param name="Ring">How far from the middle of the run the event happens.</param>
/// <param name="Piece">The number of the piece, or 0.</param>
/// <param name="Identity">What the piece is after the event.</param>
public readonly record struct BoardEvent(
    BoardEventKind Kind,
    BoardStage Stage,
    byte Ring,
    BubbleDisposeReasons Reason,
    int Step,
    int Piece,
    int Amount,
    BubbleTypeWithColor Identity,
    BubblePosition From,
    BubblePosition To);
