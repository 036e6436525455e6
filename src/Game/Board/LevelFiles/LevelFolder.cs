/*
 * Collects levels from readers that run one at a time, so a level whose reader throws a Fault is
 * left out and its Fault kept, while the others still load. The levels that were read are sorted
 * by number, checked against the lessons met so far and compared for doubled numbers. All this
 * happens in the constructor; All and Faults only hand out the results.
 */
namespace Pelorin.LevelFiles;

/// <summary>All levels of the game, in the order of their numbers.</summary>
public sealed class LevelFolder
{
    private readonly List<DrawnLevel> levels = [];
    private readonly List<Fault> faults = [];

    private LevelFolder(IEnumerable<Func<DrawnLevel>> readers)
    {
        foreach (var read in readers)
        {
            Try(() => levels.Add(read()));
        }

        // Allow gets the lessons of the levels before and the level's own, which holds only once
        // the levels are sorted.
        levels = [.. levels.OrderBy(level => level.Record.Id)];
        var lessons = new HashSet<string>();
        foreach (var level in levels)
        {
            if (!string.IsNullOrEmpty(level.Lesson))
            {
                lessons.Add(level.Lesson);
            }

            Try(() => level.Allow(lessons));
            faults.AddRange(level.FindFaults());
        }

        // Equal numbers are neighbours after the sorting, so comparing pairs finds them; three
        // alike give two faults.
        faults.AddRange(levels.Zip(levels.Skip(1))
            .Where(pair => pair.First.Record.Id == pair.Second.Record.Id)
            .Select(pair => new Fault(pair.Second.Path, 1, pair.First.Path == pair.Second.Path
                ? "Another program has written this level, too. Delete one of the two."
                : $"\"{pair.First.Path}\" has the same number.")));
    }

    public IReadOnlyList<DrawnLevel> All => levels;

    public IReadOnlyList<Fault> Faults => faults;

    /// <summary>
    /// LevelText.Read stays inside the function, so that a Fault it throws is caught by Try.
    /// </summary>
    public static LevelFolder Read(string path) => new(FilesIn(path).Select(file => (Func<DrawnLevel>)(() => new(LevelText.Read(file)))));

    public static LevelFolder Of(IEnumerable<Func<DrawnLevel>> readers) => new(readers);

    /// <summary>Without hidden ones, by which other editors mark what is open in them.</summary>
    public static string[] FilesIn(string path) => Directory.GetFiles(path, "*.txt", new EnumerationOptions { RecurseSubdirectories = true });

    /// <summary>Where the file of a level belongs, seen from the folder of all.</summary>
    public static string PlaceOf(int id, string name)
    {
        // Whatever is no ASCII letter or digit parts words: 7 and "Bee's Garden" give
        // "007-bee-s-garden.txt".
        var words = new string([.. name.ToLowerInvariant().Select(letter => char.IsAsciiLetterOrDigit(letter) ? letter : ' ')])
            .Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var folder = id >= LevelOrder.FirstReplay ? "replay" : id > LevelOrder.FirstTreatment ? "treatment" : "";
        return Path.Combine(folder, $"{id:000}-{(words.Length > 0 ? string.Join('-', words) : "level")}.txt");
    }

    /// <summary>
    /// Only a Fault is kept; any other exception ends the loading.
    /// </summary>
    private void Try(Action read)
    {
        try
        {
            read();
        }
        catch (Fault fault)
        {
            faults.Add(fault);
        }
    }
}
