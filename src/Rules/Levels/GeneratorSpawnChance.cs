namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A piece that a generator makes, and how often compared with its others.</summary>
public readonly record struct GeneratorSpawnChance(BubbleTypeWithColor BubbleTypeWithColor, int SpawnChance);
