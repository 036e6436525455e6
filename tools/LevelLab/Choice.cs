/*
 * Reads a folder of levels, reports its faults and keeps the levels whose number lies in one of
 * the given ranges, or all of them if no range is given. An empty choice is refused.
 */
using Pelorin.Faults;

namespace Pelorin.LevelLab;

/// <summary>The levels that somebody wants to look at.</summary>
internal static class Choice
{
    public static IReadOnlyList<DrawnLevel> Of(string folder, string[] numbers)
    {
        var levels = LevelFolder.Read(ToolArgument.Folder(folder));
        Fault.Report(levels.Faults);
        var ranges = numbers.Select(Range).ToArray();
        var chosen = levels.All.Where(level => ranges.Length == 0 || ranges.Any(range => range.First <= level.Record.Id && level.Record.Id <= range.Last)).ToList();
        return chosen.Count > 0 ? chosen : ToolArgument.Refuse<List<DrawnLevel>>($"{folder} has no such level.");
    }

    /// <summary>
    /// "7" has one part that serves as both ends, and "3-8" gives 3 and 8, both included.
    /// </summary>
    private static (int First, int Last) Range(string numbers)
    {
        var ends = numbers.Split('-').Select(ToolArgument.Number<int>).ToArray();
        return (ends[0], ends[^1]);
    }
}
