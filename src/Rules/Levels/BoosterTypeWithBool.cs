namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Whether the level offers this booster.</summary>
public readonly record struct BoosterTypeWithBool(BoosterType BoosterType, bool Bool);
