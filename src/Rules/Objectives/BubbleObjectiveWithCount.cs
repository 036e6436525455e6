namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A number of pieces to collect; the colour <see cref="Rules.BubbleColor.Random"/> stands for any.</summary>
public readonly record struct BubbleObjectiveWithCount(int Count, BubbleType BubbleType, BubbleColor BubbleColor)
{
    public bool Wants(BubbleTypeWithColor piece) =>
        piece.Type == BubbleType && (BubbleColor == BubbleColor.Random || piece.Color == BubbleColor);
}
