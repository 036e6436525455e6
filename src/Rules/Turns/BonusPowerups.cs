/*
 * Spends the counter score.BonusPowerups: each one turns a randomly drawn Normal piece into a
 * powerup that keeps the piece's colour.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Puts the powerups that the score has earned in the place of random pieces.</summary>
internal sealed class BonusPowerups(Board board, BoardEvents events, BoardRandom random, LevelScore score, Swaps swaps)
{
    private readonly List<Piece> pieces = [];

    public bool Any => score.BonusPowerups > 0 && board.Count(BubbleType.Normal) > 0;

    public void Place()
    {
        board.CollectPieces(static piece => piece.Type == BubbleType.Normal, pieces);
        // Dynamite needs no permission from the level, so there is at least one kind to pick from.
        ReadOnlySpan<BubbleType> kinds = [BubbleType.Dynamite, .. AllowedKinds()];
        events.Begin(BoardStage.PlaceBonusPowerups);
        for (; score.BonusPowerups > 0 && pieces.Count > 0; events.Ring++)
        {
            var index = random.Below(pieces.Count);
            swaps.TurnIntoPowerup(pieces[index], random.Pick(kinds), pieces[index].Color);
            // A piece that has been turned must not be drawn again.
            pieces.RemoveAt(index);
            score.BonusPowerups--;
        }

        // With 5 earned and only 3 plain pieces, the other 2 lapse here, so Any turns false.
        score.BonusPowerups = 0;
    }

    private IEnumerable<BubbleType> AllowedKinds() =>
        new[] { BubbleType.CrossColorChanger, BubbleType.ColorBomb }.Where(board.Level.IsAllowed);
}
