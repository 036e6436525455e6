namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Puts the powerups that the player has chosen before the level in the place of random pieces.</summary>
internal sealed class StartPowerups(Board board, BoardEvents events, BoardRandom random, UnlockedColors colors, Swaps swaps)
{
    private readonly List<Piece> candidates = [];

    /// <summary>Answers how many have found a place.</summary>
    public int Place(ReadOnlySpan<BubbleType> powerups)
    {
        board.CollectPieces(static piece => piece is { Type: BubbleType.Normal, IsKeyBubble: false }, candidates);
        events.Begin(BoardStage.PlacePowerups);
        var placed = 0;
        for (; placed < powerups.Length && candidates.Count > 0; placed++)
        {
            var index = random.Below(candidates.Count);
            swaps.Place(candidates[index], powerups[placed], colors.Draw(random));
            candidates.RemoveAt(index);
        }

        return placed;
    }
}
