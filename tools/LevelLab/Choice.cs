namespace Pelorin.LevelLab;

/// <summary>The levels that somebody wants to look at.</summary>
internal static class Choice
{
    public static IReadOnlyList<DrawnLevel> Of(string folder, string[] numbers)
    {
        var levels = LevelFolder.Read(folder);
        foreach (var fault in levels.Faults)
        {
            Console.Error.WriteLine(fault);
        }

        var ranges = numbers.Select(Range).ToArray();
        return [.. levels.All.Where(level => ranges.Length == 0 || ranges.Any(range => range.First <= level.Record.Id && level.Record.Id <= range.Last))];
    }

    private static (int First, int Last) Range(string numbers)
    {
        var ends = numbers.Split('-').Select(int.Parse).ToArray();
        return (ends[0], ends[^1]);
    }
}
