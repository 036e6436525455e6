namespace Pelorin.LevelFiles;

/// <summary>All levels can be reached, one after the other, and there are others when they are all won.</summary>
public static class LevelOrder
{
    /// <summary>Patients are treated in levels above this number.</summary>
    public const int FirstTreatment = 10000;

    /// <summary>Levels from here on are those that players get who have won all others.</summary>
    public const int FirstReplay = ReplayLevels.FirstId;

    /// <summary>The last one on the way through the game.</summary>
    public static int LastOf(IReadOnlyCollection<int> levels) => Enumerable.Range(1, levels.Count).TakeWhile(levels.Contains).LastOrDefault();

    /// <param name="treated">The levels in which patients are treated. No way leads to them but the treatment.</param>
    /// <returns>What is wrong, with the level that it is wrong with, if it is one.</returns>
    public static IEnumerable<(int? Level, string Problem)> FindProblems(
        IReadOnlyDictionary<int, DifficultyEnum?> levels, IReadOnlySet<int> treated)
    {
        var last = LastOf([.. levels.Keys]);
        foreach (var (id, difficulty) in levels)
        {
            if (id > last && id < FirstReplay && !treated.Contains(id))
            {
                yield return (id, $"There is no level {last + 1} that would lead here.");
            }

            if (difficulty is null)
            {
                yield return (id, $"Nothing says how level {id} is won.");
            }
        }

        foreach (var difficulty in Enum.GetValues<DifficultyEnum>())
        {
            if (!levels.Any(level => level.Key >= FirstReplay && level.Value == difficulty))
            {
                yield return (null, $"From {FirstReplay} on there must be a level that is {difficulty}.");
            }
        }
    }
}
