namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Smashes one piece, however many hits it would still take.</summary>
internal sealed class Hammer(BoardEvents events, Hits hits, FlowerShelves shelves)
{
    public bool CanStrike(Piece piece) =>
        piece.Type == BubbleType.FlowerPot ? shelves.IsWaiting(piece.Cell) : !piece.Type.IsPowerup && !piece.Type.IsBlastProof;

    public void Strike(Piece piece)
    {
        events.Begin(BoardStage.Hammer);
        hits.Hit(piece, BubbleDisposeReasons.GotHammered);
    }
}
