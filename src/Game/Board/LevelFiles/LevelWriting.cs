/*
 * Builds the text of a level from its rows, starting with a name and an empty map and then adding
 * settings through LevelText.Change, which puts them in their usual order. The cells come last:
 * LevelMap writes their signs into the same text. The list of generator recipes links both halves,
 * since a generator on the map is numbered by its recipe's place in the setting.
 */
namespace Pelorin.LevelFiles;

/// <summary>Draws a level that has no file yet.</summary>
public static class LevelWriting
{
    /// <summary>
    /// Even lines hold five cells and odd ones four, the counts that LevelMap demands for nine
    /// columns.
    /// </summary>
    private static readonly string EmptyMap = string.Join('\n', Enumerable.Range(0, LevelText.MapLines)
        .Select(line => line % 2 == 0 ? "    .       .       .       .       ." : "        .       .       .       ."));

    /// <summary>
    /// The empty map has to be there from the start, as the constructor of LevelText throws a Fault
    /// without one.
    /// </summary>
    public static LevelText Begin(int id, string name) =>
        new(LevelFolder.PlaceOf(id, name), $"name         {name}\n\nmap\n{EmptyMap}\n");

    /// <summary>From the rows that the game reads.</summary>
    public static LevelText ToText(this LevelConfigStruct rows)
    {
        var (level, goals) = rows;
        var text = Begin(level.Id, level.Name ?? "");
        // Null adds no line, so a standard background and, below, a normal difficulty stay
        // unwritten.
        text.Change("background", level.BackgroundName is "" or "Standard" ? null : level.BackgroundName);
        text.Change("difficulty", goals is null or { Difficulty: DifficultyEnum.Normal } ? null : goals.Difficulty.ToString());
        text.Change("colors", ColorList.Write(level.AllowedBubbleColorsDeserialized));
        text.Change("goals", string.Join(", ", (goals?.ObjectiveData ?? []).Reverse().Select(GoalList.Write)));
        text.Change("lesson", level.TutorialPopupConfigDeserialized is { Identifier: { Length: > 0 } lesson, Pages: var pages } ? Lessons.Write(lesson, pages) : null);
        var powerups = level.AllowedPowerups == "" ? [] : level.AllowedPowerupsDeserialized;
        // One allowed type is enough for a lesson to be listed: ColorBomb alone gives
        // "paintbucket". With no match the setting says "none" rather than being left out.
        text.Change("powerups", Lessons.WriteOffers(
            Lessons.Powerups.Where(lesson => powerups.Any(powerup => powerup.Bool && lesson.Value.Contains(powerup.BubbleType))).Select(lesson => lesson.Key)));
        text.Change("boosters", Lessons.WriteOffers(
            Lessons.Boosters.Where(lesson => level.AllowedBoostersDeserialized.Any(booster => booster.Bool && booster.BoosterType == lesson.Value)).Select(lesson => lesson.Key)));

        // Generators with equal recipes share one entry, and so one number on the map.
        var recipes = level.GeneratorConfigList.Select(GeneratorRecipe.Write).Distinct().ToList();
        text.Change("generator", string.Join(", ", recipes));
        DrawMap(new LevelMap(text), level, recipes);
        return text;
    }

    private static void DrawMap(LevelMap map, LevelTemplate level, List<string> recipes)
    {
        // A lookup gives an empty sequence for a cell without an entry, so the loop needs no check
        // for missing ones.
        var hits = level.AdditionalBubbleConfigsDeserialized.ToLookup(config => config.Position, config => config.Config);
        var generators = level.GeneratorConfigList.ToLookup(generator => generator.BubblePosition, GeneratorRecipe.Write);
        foreach (var segment in level.ColumnDataDeserialized.SelectMany(column => column.ColumnData))
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                var cell = segment.PositionOf(i);
                var (piece, special) = (segment.StartSpawns[i], segment.StarSpecialCellData[i]);
                // A generator with the second recipe gets 2; one without a recipe gets -1 + 1 = 0,
                // which the clamp below lifts to 1. Other pieces take the number of their first
                // config, or 1 if there is none or it is no number.
                var count = piece.Type == BubbleType.Generator ? recipes.IndexOf(generators[cell].FirstOrDefault("")) + 1
                    : int.TryParse(hits[cell].FirstOrDefault(), out var number) ? number : 1;
                map.Change(cell, new(piece, Math.Clamp(count, 1, 9), special, special.Type == SpecialCellType.ConveyerBelt ? HourOf((ConveyorBeltType)special.Id) : 0));
            }
        }
    }

    /// <summary>
    /// Ways become hours of a clock face: 0 gives 12, 1 gives 2, 2 gives 4.
    /// </summary>
    private static int HourOf(ConveyorBeltType belt) => belt.Target() is var way && way == 0 ? 12 : (int)way * 2;
}
