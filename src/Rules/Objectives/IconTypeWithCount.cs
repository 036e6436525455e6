namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A number of pieces to collect that show an icon.</summary>
public readonly record struct IconTypeWithCount(int Count, IconTypes IconType);
