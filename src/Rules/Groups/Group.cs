namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Touching pieces of one colour that pop with a single tap.</summary>
/// <param name="First">A normal piece of the group.</param>
/// <param name="Size">Its normal pieces and soap bubbles.</param>
public readonly record struct Group(BubblePosition First, BubbleColor Color, int Size, int NormalPieces);
