/*
 * Reads every drawn level below a folder and gathers what is wrong instead of stopping at the
 * first fault. The constructor does all the work: it reads, sorts by number, checks each level
 * against the lessons so far and then looks for double numbers. Callers should look at Faults
 * before they use All.
 */
namespace Pelorin.LevelPacker;

/// <summary>All levels of the game, in the order of their numbers.</summary>
public sealed class LevelFolder
{
    private readonly List<DrawnLevel> levels = [];
    private readonly List<Fault> faults = [];

    private LevelFolder(string path)
    {
        foreach (var file in Directory.GetFiles(path, "*-*.txt", SearchOption.AllDirectories))
        {
            Try(() => levels.Add(DrawnLevel.Read(file)));
        }

        levels.Sort((one, other) => one.Record.Id.CompareTo(other.Record.Id));
        var lessons = new HashSet<string>();
        // This needs the sorted order, since lessons grow from level to level. A level's own
        // lesson is added before Allow, so it counts for that level too.
        foreach (var level in levels)
        {
            if (!string.IsNullOrEmpty(level.Lesson))
            {
                lessons.Add(level.Lesson);
            }

            Try(() => level.Allow(lessons));
            faults.AddRange(level.FindFaults());
        }

        faults.AddRange(levels.Zip(levels.Skip(1))
            .Where(pair => pair.First.Record.Id == pair.Second.Record.Id)
            .Select(pair => new Fault(pair.Second.Path, 1, $"\"{pair.First.Path}\" has the same number.")));
    }

    public IReadOnlyList<DrawnLevel> All => levels;

    public IReadOnlyList<Fault> Faults => faults;

    public static LevelFolder Read(string path) => new(path);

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
