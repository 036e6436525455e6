namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What the generator on a cell makes.</summary>
/// <param name="KeySpawnChance">How many in a hundred plain pieces bring a key, as long as a padlock waits for one.</param>
public readonly record struct GeneratorConfigStruct(
    BubblePosition BubblePosition,
    GeneratorSpawnChance[] SpawnChances,
    string IconName,
    int KeySpawnChance);
