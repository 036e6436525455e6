namespace Pelorin.LevelEditor;

/// <summary>All levels as they are drawn now. What is sound is saved for the build; the rest waits among the <see cref="LevelDrafts"/>.</summary>
public sealed class EditedLevels
{
    private readonly List<Fault> unreadable = [];

    /// <summary>Files of levels that were removed or have another place by now. The next save deletes them.</summary>
    private readonly HashSet<string?> left = [];

    private List<EditedLevel> levels = [];
    private LevelDrafts? drafts;
    private bool isOpen;

    /// <summary>They outlive the scene, so that a level can be played in between.</summary>
    public static EditedLevels Current => Runtime.Current.Belongings.Get<EditedLevels>();

    public IReadOnlyList<EditedLevel> All => levels;

    public EditedLevel? Shown { get; set; }

    /// <summary>None for a game without its repository: its levels can be changed and played, but not saved.</summary>
    public string? Folder { get; private set; }

    /// <summary>What the build would say of all that is drawn.</summary>
    public IReadOnlyList<Fault> Faults { get; private set; } = [];

    public IReadOnlyList<DrawnLevel> Drawn { get; private set; } = [];

    /// <summary>What the game can be given: one for each number.</summary>
    public IEnumerable<DrawnLevel> Playable => Drawn.DistinctBy(level => level.Record.Id);

    /// <summary>The files of all others.</summary>
    public IEnumerable<string> LeftOut =>
    [
        .. unreadable.Select(fault => fault.File),
        .. levels.Select(level => level.Text).Except(Playable.Select(level => level.Text)).Select(text => text.Path),
    ];

    public void Open(string? folder, IEnumerable<LevelConfigStruct> levelsOfGame)
    {
        if (isOpen)
        {
            return;
        }

        (isOpen, Folder) = (true, folder);
        if (folder == null)
        {
            foreach (var level in levelsOfGame.DistinctBy(level => level.Level.Id))
            {
                TryAdd(LevelFolder.PlaceOf(level.Level.Id, level.Level.Name ?? ""), () => ReadRows(level));
            }
        }
        else
        {
            drafts = new(folder);
            foreach (var draft in drafts.Find())
            {
                TryAdd(draft, () => drafts.Read(draft));
            }

            ReadFiles(levels.Select(level => level.SavedPath));
        }

        Arrange();
    }

    /// <summary>The first free number on the way through the game, and a drawing without cells.</summary>
    public EditedLevel Add()
    {
        var id = LevelOrder.LastOf([.. levels.Select(level => level.Id)]) + 1;
        var text = LevelWriting.Begin(id, "New Level");
        text.Path = Path.Combine(Folder ?? "", text.Path);
        text.Change("colors", "pink, lightblue, green, yellow after 1, orange after 2, purple after 3, red after 4");
        text.Change("goals", "5000 points");
        var level = new EditedLevel(text, null, "");
        levels.Add(level);
        Arrange();
        return level;
    }

    public void Remove(EditedLevel level)
    {
        levels.Remove(level);
        left.Add(level.SavedPath);
        ShowAnother();
    }

    /// <summary>The file is named after number and name.</summary>
    /// <returns>Whether the number was free.</returns>
    public bool Rename(EditedLevel level, int id, string name)
    {
        name = string.IsNullOrWhiteSpace(name) ? level.Name : name.Trim();
        if (id < 1 || levels.Any(other => other != level && other.Id == id))
        {
            return false;
        }

        level.Text.Change("name", name);
        var place = Path.Combine(Folder ?? "", LevelFolder.PlaceOf(id, name));

        // With other capitals it is the same file on Windows and macOS, and saving would remove it as the one that was left.
        level.Text.Path = place.Equals(level.SavedPath, StringComparison.OrdinalIgnoreCase) ? level.SavedPath : place;
        Arrange();
        return true;
    }

    /// <summary>
    /// Takes over what other programs have written, added or removed. Where somebody has drawn meanwhile, both stay, with the
    /// same number.
    /// </summary>
    /// <returns>Whether there was anything.</returns>
    public bool Reread()
    {
        if (Folder == null)
        {
            return false;
        }

        var (before, faults) = (levels.ToArray(), unreadable.Count);
        var outdated = levels.Where(level => level.IsOutdated).ToArray();
        unreadable.RemoveAll(fault => Path.GetExtension(fault.File) == ".txt");
        ReadFiles(levels.Except(outdated).Select(level => level.SavedPath).Concat(left));
        foreach (var level in outdated)
        {
            if (level.IsChanged)
            {
                level.LoseFile();
            }
            else if (!unreadable.Exists(fault => fault.File == level.SavedPath)) // Otherwise somebody is still writing it.
            {
                levels.Remove(level);
            }
        }

        Arrange();
        ShowAnother();
        return faults != unreadable.Count || !levels.SequenceEqual(before);
    }

    public void Check(IReadOnlySet<int> treated)
    {
        var folder = LevelFolder.Of(levels.Select(level => (Func<DrawnLevel>)level.Draw));
        Drawn = folder.All;
        var difficulties = Playable.ToDictionary(level => level.Record.Id, level => (DifficultyEnum?)level.Difficulty);
        Faults =
        [
            .. unreadable,
            .. folder.Faults,
            .. from problem in LevelOrder.FindProblems(difficulties, treated)
               let level = levels.Find(level => level.Id == problem.Level)
               select new Fault(level?.Text.Path ?? Folder ?? "", 1, problem.Problem),
        ];
    }

    public IEnumerable<Fault> FaultsOf(EditedLevel level) => Faults.Where(fault => fault.File == level.Text.Path);

    /// <returns>How many levels the build gets, and how many wait as drafts.</returns>
    public (int Saved, int Drafts) Save()
    {
        // Levels may take each other's places. Until all are written, the drafts hold what the files no longer do.
        SaveDrafts();
        var changed = levels.Where(level => level.IsChanged).ToArray();
        var sound = changed.Where(level => !FaultsOf(level).Any()).ToArray();
        foreach (var level in sound)
        {
            Write(level.Text.Path, level.Text.Content);
            left.Add(level.SavedPath);
            levels.Find(other => other.SavedPath == level.Text.Path)?.LoseFile();
            level.MarkAsSaved();
        }

        foreach (var path in left.Except(levels.Select(level => level.SavedPath)).Where(File.Exists))
        {
            File.Delete(path!);
        }

        left.Clear();
        SaveDrafts();
        return (sound.Length, changed.Length - sound.Length);
    }

    public void SaveDrafts() => drafts?.Save(levels.Where(level => level.IsChanged));

    internal static void Write(string path, string content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path + ".new", content);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Windows and macOS take a name with other capitals for the same file.</summary>
    private void ReadFiles(IEnumerable<string?> known)
    {
        foreach (var path in LevelFolder.FilesIn(Folder!).Except(known, StringComparer.OrdinalIgnoreCase).ToArray())
        {
            TryAdd(path!, () => ReadFile(path!));
        }
    }

    private void TryAdd(string path, Func<EditedLevel> read)
    {
        try
        {
            levels.Add(read());
        }
        catch (Exception exception)
        {
            // Rows may come from a server, with pieces and goals that this version of the game doesn't know.
            unreadable.Add(exception is Fault fault ? new(path, fault.Line, fault.Problem) : new(path, 1, exception.Message));
        }
    }

    private static EditedLevel ReadRows(LevelConfigStruct level)
    {
        var text = level.ToText();
        return new(text, text.Path, text.Content);
    }

    private static EditedLevel ReadFile(string path)
    {
        var text = LevelText.Read(path);
        return new(text, path, text.Content);
    }

    /// <summary>Where two have the same number, what was drawn comes after what the build finds.</summary>
    private void Arrange() => levels = [.. levels.OrderBy(level => level.Id).ThenBy(level => level.SavedPath == null)];

    /// <summary>With the same number, or the one before it.</summary>
    private void ShowAnother()
    {
        if (Shown is { } gone && !levels.Contains(gone))
        {
            Shown = levels.Where(level => level.Id <= gone.Id).MaxBy(level => level.Id) ?? levels.FirstOrDefault() ?? Add();
        }
    }
}
