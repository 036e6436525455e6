namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What a piece is: its colour and its kind.</summary>
public readonly record struct BubbleTypeWithColor(BubbleColor Color, BubbleType Type)
{
    public override string ToString() => $"{Color}{Type}";
}
