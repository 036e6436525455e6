/*
 * Turns the text of a level file into the record and objectives that the game plays. The
 * constructor throws at the first setting it can't read, whereas FindFaults gathers the problems
 * of a level that could be read. Allow must run before Record says which powerups and boosters are
 * offered. Change replaces colours and goals here and in the file alike.
 */
using System.Globalization;

namespace Pelorin.LevelFiles;

/// <summary>A level as its file describes it.</summary>
public sealed class DrawnLevel
{
    /// <summary>
    /// A setting has to be listed here before a file may use it, or the constructor throws.
    /// </summary>
    private static readonly HashSet<string> Known =
        ["name", "difficulty", "background", "colors", "goals", "lesson", "powerups", "boosters", "generator"];

    private readonly LevelText text;
    private readonly LevelMap map;
    /// <summary>
    /// Null until FindFaults is first called, which then keeps its list.
    /// </summary>
    private IReadOnlyList<Fault>? faults;

    public DrawnLevel(LevelText text)
    {
        this.text = text;
        if (text.Names.FirstOrDefault(name => !Known.Contains(name)) is { } unknown)
        {
            throw text.Fault(unknown, $"There is no setting \"{unknown}\".");
        }

        // Must come before ReadRecord, which takes columns, generators and hits from the map.
        map = new(text);
        Record = ReadRecord();
        // The file lists goals in the order players see them, and the array holds them backwards.
        // "6000 points, 2 bones" becomes bones, then points.
        Objectives = [.. text.List("goals").Reverse().Select(ReadGoal)];
        Difficulty = Enum.TryParse<DifficultyEnum>(text.Value("difficulty", nameof(DifficultyEnum.Normal)), out var difficulty)
            ? difficulty
            : throw text.Fault("difficulty", "A level is Normal, Difficult or VeryDifficult.");
        if (Record.BackgroundName is not ("Standard" or "Night"))
        {
            throw text.Fault("background", "The background is Standard or Night.");
        }
    }

    public LevelText Text => text;

    public LevelMap Map => map;

    public string Path => text.Path;

    public LevelRecord Record { get; private set; }

    /// <summary>The last one is the first that players see.</summary>
    public ObjectiveDataForConfig[] Objectives { get; private set; }

    public DifficultyEnum Difficulty { get; }

    public string? Lesson => Record.TutorialPopupConfig.Identifier;

    /// <summary>Lets the level offer what it names itself, or else all that players have met by then.</summary>
    internal void Allow(IReadOnlySet<string> lessons)
    {
        // Both calls check the names at once, so an unknown one throws before Record is touched.
        var powerups = Offers("powerups", Lessons.Powerups.Keys);
        var boosters = Offers("boosters", Lessons.Boosters.Keys);
        // One lesson can bring several powerups but only one booster, hence SelectMany for the
        // former.
        Record = Record with
        {
            AllowedPowerups = [.. Lessons.Powerups.SelectMany(lesson => lesson.Value.Select(kind => new BubbleTypeWithBool(kind, powerups(lesson.Key))))],
            AllowedBoosters = [.. Lessons.Boosters.Select(lesson => new BoosterTypeWithBool(lesson.Value, boosters(lesson.Key)))],
        };

        // Returns the test by which a lesson's key is allowed, and throws if the setting names
        // something that is not among all.
        Func<string, bool> Offers(string setting, IEnumerable<string> all)
        {
            if (!text.Has(setting))
            {
                // Without the setting, the lessons passed to Allow decide.
                return lessons.Contains;
            }

            // "none" gives an empty list, so nothing is offered; that differs from leaving the
            // setting out.
            var named = text.Value(setting, "") == "none" ? [] : text.List(setting);
            return named.Except(all).FirstOrDefault() is { } unknown
                ? throw text.Fault(setting, $"\"{unknown}\" is none of these: {string.Join(", ", all)}.")
                : named.Contains;
        }
    }

    // Checked on columns of their own, since they write down what they have left out once they are asked for it.
    public IReadOnlyList<Fault> FindFaults() => faults ??=
    [
        .. LevelCheck.FindProblems(Record with { Columns = map.ToColumns() }, Objectives)
            .Select(problem => problem.Cell is { } cell ? map.Fault(cell, problem.Text) : text.Fault("goals", problem.Text)),
        .. new BeltPaths(map.Cells).FindSharpTurns().Select(cell => map.Fault(cell, "A belt turns by one neighbour at most.")),
        .. GoalSupply.FindShortages(Record, Objectives).Select(shortage => text.Fault("goals", shortage)),
        .. CheckScore(),
    ];

    private IEnumerable<Fault> CheckScore()
    {
        if (Objectives.Count(objective => objective.ObjectiveType == ObjectiveType.Highscore) != 1)
        {
            yield return text.Fault("goals", "The coins after a win fly to the score, so every level needs one to reach, and only one.");
        }
    }

    /// <summary>Changes the numbers by which a level becomes easier or harder, also in its file.</summary>
    public void Change(BubbleColorTurn[] colors, ObjectiveDataForConfig[] objectives)
    {
        // Only these two parts of the record change; whatever Allow has set stays.
        Record = Record with { AllowedBubbleColors = colors };
        Objectives = objectives;
        var file = LevelText.Read(Path); // Somebody may have drawn on it since.
        // Goes into the copy just read and not into text, so saving keeps what others have changed
        // in the remaining settings.
        file.Change("colors", ColorList.Write(colors));
        // Reversed again, so that the file keeps the order in which players see the goals.
        file.Change("goals", string.Join(", ", objectives.Reverse().Select(GoalList.Write)));
        file.Save();
    }

    /// <summary>
    /// Leaves AllowedPowerups and AllowedBoosters unset, as they depend on lessons that only Allow
    /// is given.
    /// </summary>
    private LevelRecord ReadRecord()
    {
        var columns = map.ToColumns();
        return new()
        {
            Id = text.Id,
            Name = text.Value("name", ""),
            BackgroundName = text.Value("background", "Standard"),
            Columns = columns,
            AllowedBubbleColors = [.. text.List("colors").Select(ReadColor)],
            GeneratorConfigs = [.. map.Cells.Where(cell => cell.Value.Piece.Type == BubbleType.Generator).Select(ReadGenerator)],
            AdditionalBubbleConfigs = [.. columns.SelectMany(column => column.ColumnData).SelectMany(ReadConfigs)],
            TutorialPopupConfig = Lessons.Read(text.Value("lesson", "")),
        };
    }

    private BubbleColorTurn ReadColor(string entry) => ColorList.Read(entry) ?? throw text.Fault("colors", $"\"{entry}\" is no colour.");

    private ObjectiveDataForConfig ReadGoal(string goal) => GoalList.Read(goal) ?? throw text.Fault("goals", $"\"{goal}\" is no goal.");

    /// <summary>
    /// The number on the map counts recipes from 1: "g2" takes recipes[1], and a plain "g" the
    /// first. A number beyond the list is reported at the cell, a recipe that can't be read at the
    /// setting.
    /// </summary>
    private GeneratorConfigStruct ReadGenerator(KeyValuePair<BubblePosition, CellSign> cell)
    {
        var recipes = text.List("generator");
        return cell.Value.Count <= recipes.Length
            ? GeneratorRecipe.Read(cell.Key, recipes[cell.Value.Count - 1]) ?? throw text.Fault("generator", $"\"{recipes[cell.Value.Count - 1]}\" is no recipe.")
            : throw map.Fault(cell.Key, "The setting \"generator\" doesn't say what this one makes.");
    }

    /// <summary>The hits of stones and ice, and the group of all other belts.</summary>
    private IEnumerable<BubblePositionWithConfig> ReadConfigs(ColumnData segment)
    {
        for (var i = 0; i < segment.MaxSpawns; i++)
        {
            var cell = segment.PositionOf(i);
            // Hits come first, so a stone on a belt hands on its hits and not the group. That is
            // why the summary speaks of other belts.
            if (segment.StartSpawns[i].Type.HasHits)
            {
                yield return new(cell, map.Cells[cell].Count.ToString(CultureInfo.InvariantCulture));
            }
            else if (segment.StoredSpecialCellDatas?[i] is { Type: SpecialCellType.ConveyerBelt, ExtraId: var group })
            {
                // A segment without special cells has no array, and the null check then skips the
                // cell.
                yield return new(cell, group.ToString(CultureInfo.InvariantCulture));
            }
        }
    }
}
