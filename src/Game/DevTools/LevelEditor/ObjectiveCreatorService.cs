/*
 * Edits the list of goals that is kept as text in the level's "goals" setting. The text is the
 * only source: Goals reads it anew each time, and Change reads it, alters the list and writes all
 * of it back. Show then brings the rows in line, and builds them anew only if the kinds of goals
 * differ. The goal's data is itself a string whose form depends on its type, so the helpers at the
 * end switch on ObjectiveType to find its picture, count or colour.
 */
using System.Globalization;

namespace Pelorin.LevelEditor;

/// <summary>What the player has to reach.</summary>
public sealed class ObjectiveCreatorService : EditorPanel
{
    private const int MostGoals = 4;
    private const float Width = 1040;
    private const float RowHeight = 92;

    /// <summary>
    /// Each of these must be readable for GoalList, since Offer and AddObjective take the value
    /// without a check.
    /// </summary>
    private static readonly string[] Offered =
    [
        "5000 points", "30 bubbles", "10 carpets", "all soap", "2 bones", "10 stones", "10 ice", "5 rocks", "10 crystals", "4 pots", "1 padlock",
        "5 flowers",
    ];

    private readonly List<Tile> kinds = [];
    /// <summary>
    /// One entry for each row, in the order of the goals. Count is null where the goal has no
    /// number to write.
    /// </summary>
    private readonly List<(ObjectiveDataForConfig Kind, Label Words, InputField? Count)> shown = [];
    private UiNode rows = null!;

    /// <summary>
    /// Entries that can't be read are skipped, so an index counts the readable goals only.
    /// </summary>
    private static List<ObjectiveDataForConfig> Goals => [.. Editor.Level.Text.List("goals").Select(GoalList.Read).OfType<ObjectiveDataForConfig>()];

    public static void AddObjective(string goal) => Change(goals => goals.Add(GoalList.Read(goal)!.Value));

    protected override void Build()
    {
        EditorLook.Title(Sheet, $"GOALS ({MostGoals} at most)", EditorLook.Margin, 4);
        rows = EditorLook.Place(Sheet, "goals", new(EditorLook.Margin, 46), new(Width, MostGoals * RowHeight));
        Array.ForEach(Offered, Offer);
    }

    protected override void Show(EditedLevel level)
    {
        var goals = Goals;
        // The kinds are compared with their counts set to 0: going from 30 bubbles to 40 keeps the
        // rows, while adding, removing or recolouring a goal builds them anew.
        if (!goals.Select(KindOf).SequenceEqual(shown.Select(row => row.Kind)))
        {
            // Only then: somebody may be about to write in the next row.
            rows.DestroyChildren();
            // Must be empty before AddRow, which takes its index and its height from the length of
            // this list.
            shown.Clear();
            goals.ForEach(AddRow);
        }

        foreach (var (goal, row) in goals.Zip(shown))
        {
            // The number has its own field, so "30 bubbles" leaves "bubbles" here, and "all soap"
            // stays whole.
            row.Words.Text = GoalList.Write(goal).TrimStart([.. "0123456789 "]);
            row.Count?.SetSilently(CountOf(goal)!.Value.ToString(CultureInfo.InvariantCulture));
        }

        kinds.ForEach(kind =>
        {
            // The limit is kept here: with four goals the tiles that add one can't be clicked.
            kind.Interactable = goals.Count < MostGoals;
            kind.IsPale = goals.Count >= MostGoals;
        });
    }

    private static void Change(Action<List<ObjectiveDataForConfig>> change)
    {
        var goals = Goals;
        change(goals);
        Editor.Change(text => text.Change("goals", string.Join(", ", goals.Select(GoalList.Write))));
    }

    private void Offer(string goal)
    {
        // Twelve offers share 1040, which gives each about 86.7, of which 8 are the gap to the
        // next.
        var width = Width / Offered.Length;
        var place = new Vector2(EditorLook.Margin + kinds.Count * width, 52 + MostGoals * RowHeight);
        kinds.Add(Tile.Build(Sheet, goal, place, new(width - 8), PictureOf(GoalList.Read(goal)!.Value), () => AddObjective(goal)));
    }

    private void AddRow(ObjectiveDataForConfig goal)
    {
        // The clicks below keep this index. It stays right because a removal shortens the list,
        // and Show then builds all rows anew.
        var index = shown.Count;
        var y = index * RowHeight;
        var picture = Tile.Build(rows, "goal", new(0, y), new(84), PictureOf(goal), () => Change(goals => goals[index] = WithNextColor(goals[index])));
        // Where the next colour would change nothing, the goal has no colour to choose and the
        // picture takes no clicks.
        picture.Interactable = !WithNextColor(goal).Equals(goal);
        var count = CountOf(goal) == null
            ? null
            : EditorLook.Field(rows, "count", 104, y + 9, 176, text => Change(goals => goals[index] = WithCount(goals[index], text)), digitsOnly: true);
        shown.Add((KindOf(goal), EditorLook.Text(rows, "", 300, y, 600, 84), count));
        Tile.Build(rows, "remove", new(960, y + 6), new(72), Art.Find("interface/icons/close"), () => Change(goals => goals.RemoveAt(index)));
    }

    /// <summary>The goal whatever its number.</summary>
    private static ObjectiveDataForConfig KindOf(ObjectiveDataForConfig goal) => CountOf(goal) == null ? goal : WithCount(goal, "0");

    private static Sprite? PictureOf(ObjectiveDataForConfig goal) => goal.ObjectiveType switch
    {
        ObjectiveType.Highscore => Art.Find("level/goals/score"),
        ObjectiveType.Carpet => Art.Find("level/goals/carpet"),
        ObjectiveType.SoapBubble => PieceArt.Find(new BubbleTypeWithColor((BubbleColor)ObjectiveJson.ReadNumber(goal.ObjectiveData), BubbleType.SoapBubble)),
        ObjectiveType.Bubble => ObjectiveJson.ReadPieces(goal.ObjectiveData) is var pieces ? PieceArt.Find(new BubbleTypeWithColor(pieces.BubbleColor, pieces.BubbleType)) : null,
        _ => Art.Find("level/icons/key"),
    };

    /// <summary>
    /// None for a goal without a number. That includes soap, whose data is the number of a colour
    /// and not a count.
    /// </summary>
    private static int? CountOf(ObjectiveDataForConfig goal) => goal.ObjectiveType switch
    {
        ObjectiveType.Highscore or ObjectiveType.Carpet => ObjectiveJson.ReadNumber(goal.ObjectiveData),
        ObjectiveType.Bubble => ObjectiveJson.ReadPieces(goal.ObjectiveData).Count,
        ObjectiveType.Icon => ObjectiveJson.ReadIcons(goal.ObjectiveData).Count,
        _ => null,
    };

    /// <summary>
    /// Only for goals where CountOf finds a number: the last case replaces the whole data, which
    /// would overwrite the colour of soap. An empty or unreadable text counts as 0.
    /// </summary>
    private static ObjectiveDataForConfig WithCount(ObjectiveDataForConfig goal, string text)
    {
        var count = int.TryParse(text, out var number) ? number : 0;
        return goal with
        {
            ObjectiveData = goal.ObjectiveType switch
            {
                ObjectiveType.Bubble => ObjectiveJson.Write(ObjectiveJson.ReadPieces(goal.ObjectiveData) with { Count = count }),
                ObjectiveType.Icon => ObjectiveJson.Write(ObjectiveJson.ReadIcons(goal.ObjectiveData) with { Count = count }),
                _ => count.ToString(CultureInfo.InvariantCulture),
            },
        };
    }

    /// <summary>A click on what has a colour gives it the one chosen in the palette, another click the next one.</summary>
    private static ObjectiveDataForConfig WithNextColor(ObjectiveDataForConfig goal)
    {
        if (goal.ObjectiveType == ObjectiveType.SoapBubble)
        {
            return goal with { ObjectiveData = $"{(int)Next((BubbleColor)ObjectiveJson.ReadNumber(goal.ObjectiveData))}" };
        }

        return goal.ObjectiveType == ObjectiveType.Bubble && ObjectiveJson.ReadPieces(goal.ObjectiveData) is { BubbleType.HasColor: true } pieces
            ? goal with { ObjectiveData = ObjectiveJson.Write(pieces with { BubbleColor = Next(pieces.BubbleColor) }) }
            : goal;

        // Random leads to the palette's colour, then one up at a time, and from Red back to
        // Random. With Red in the palette, the clicks go from Random to Red and to Random again.
        static BubbleColor Next(BubbleColor color) =>
            color == BubbleColor.Random ? ServiceManager.GetService<EditorHandService>().Color : color >= BubbleColor.Red ? BubbleColor.Random : color + 1;
    }
}
