/*
 * Answers questions about a level record without needing a board. Those about starting pieces go
 * through StartPieces, which strings together the start spawns of all segments; the others read
 * the special cells, generator configs, tutorial and boosters straight from the record. Nothing is
 * cached, so asking again walks the record again.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Questions about what a level begins with.</summary>
public static class LevelQueries
{
    public static bool ContainsType(this LevelRecord level, BubbleType type) => level.StartPieces().Any(piece => piece.Type == type);

    /// <summary>
    /// Type and colour must both be equal: a piece written down as Random does not match a question
    /// about Pink.
    /// </summary>
    public static bool ContainsType(this LevelRecord level, BubbleTypeWithColor piece) => level.StartPieces().Contains(piece);

    public static int NumberOfTypeAtStart(this LevelRecord level, BubbleTypeWithColor piece) =>
        level.StartPieces().Count(other => other == piece);

    public static int NumberOfSpawnPlaces(this LevelRecord level) => level.StartPieces().Count();

    public static bool AnyOfTypeAtLevelStart(this LevelRecord level, SpecialCellType type) =>
        level.Segments.Any(segment => segment.StarSpecialCellData.Any(cell => cell.Type == type));

    public static bool CheckIfGeneratorIsInLevel(this LevelRecord level) => level.GeneratorConfigs.Count > 0;

    /// <summary>Whether the first generator of the level makes such a piece.</summary>
    public static bool CheckIfGeneratorSpawnsSpecificBubble(this LevelRecord level, BubbleTypeWithColor piece) =>
        level.GeneratorConfigs is [var first, ..] && first.SpawnChances.Any(chance => chance.BubbleTypeWithColor == piece);

    /// <summary>
    /// The cast to a nullable makes a miss come out as null instead of a default config. If several
    /// configs name the same position, the first one counts.
    /// </summary>
    public static GeneratorConfigStruct? GetConfigForSpecificGenerator(this LevelRecord level, BubblePosition position) =>
        level.GeneratorConfigs.Where(config => config.BubblePosition == position).Cast<GeneratorConfigStruct?>().FirstOrDefault();

    public static bool LevelHasTutorial(this LevelRecord level) => !string.IsNullOrEmpty(level.TutorialPopupConfig.Identifier);

    /// <summary>The boosters that the level introduces.</summary>
    public static IEnumerable<BoosterType> NewAllowedBoosters(this LevelRecord level) => level.AllowedBoosters
        .Where(booster => booster.Bool && booster.BoosterType.ToString().ToLowerInvariant() == level.TutorialPopupConfig.Identifier)
        .Select(booster => booster.BoosterType);

    private static IEnumerable<BubbleTypeWithColor> StartPieces(this LevelRecord level) =>
        level.Segments.SelectMany(segment => segment.StartSpawns);
}
