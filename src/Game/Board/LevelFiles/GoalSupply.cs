/*
 * Compares the goals for carpets and pieces with what lies on the board at the start and what
 * generators make. Each shortage comes back as a sentence, which DrawnLevel reports at the goals.
 * Goals for points, icons and "all soap" are not looked at.
 */
namespace Pelorin.LevelFiles;

/// <summary>Tells whether a level has as much of everything as it asks for. Only plain bubbles come by themselves.</summary>
internal static class GoalSupply
{
    public static IEnumerable<string> FindShortages(LevelRecord level, IReadOnlyCollection<ObjectiveDataForConfig> objectives)
    {
        var start = level.Segments.SelectMany(segment => segment.StartSpawns).ToArray();
        var made = level.GeneratorConfigs.SelectMany(generator => generator.SpawnChances).Select(chance => chance.BubbleTypeWithColor).ToArray();

        // One is enough: groups carry carpets on.
        var hasCarpet = level.Segments.SelectMany(segment => segment.StoredSpecialCellDatas ?? []).Any(cell => cell.Type == SpecialCellType.Carpet);
        // Compares no numbers: a single carpet cell satisfies a goal of any size.
        if (!hasCarpet && objectives.Any(objective => objective.ObjectiveType == ObjectiveType.Carpet))
        {
            yield return "The level asks for carpets but has none.";
        }

        foreach (var objective in objectives.Where(objective => objective.ObjectiveType == ObjectiveType.Bubble))
        {
            var wanted = ObjectiveJson.ReadPieces(objective.ObjectiveData);
            // A generator that makes the wanted piece counts as enough, whatever the count.
            if (wanted.BubbleType == BubbleType.Normal || made.Any(wanted.Wants))
            {
                continue;
            }

            // With two bones on the board, "3 bones" is reported as asking for 3 bones but having
            // 2.
            var supply = start.Count(wanted.Wants);
            if (supply < wanted.Count)
            {
                yield return $"The level asks for {GoalList.Write(objective)} but has {supply}.";
            }
        }
    }
}
