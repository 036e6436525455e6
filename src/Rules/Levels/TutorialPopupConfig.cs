namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The introduction that a level opens with. Fewer than 0 pages stand for lessons on the board itself.</summary>
public readonly record struct TutorialPopupConfig(string? Identifier, int Pages);
