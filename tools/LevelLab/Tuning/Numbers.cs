using System.Globalization;

namespace Pelorin.LevelLab.Tuning;

/// <summary>The numbers of a level that may change without touching its idea: how much it asks for, and when new colours come.</summary>
internal sealed record Numbers(BubbleColorTurn[] Colors, ObjectiveDataForConfig[] Objectives)
{
    private const int RefillsBetweenColors = 2;

    public static Numbers Of(DrawnLevel level) => new([.. level.Record.AllowedBubbleColors], level.Objectives);

    /// <summary>Asks for more or fewer points and plain bubbles. Obstacles stay as many as the map shows.</summary>
    public Numbers Ask(double factor) => this with { Objectives = [.. Objectives.Select(objective => Scale(objective, factor))] };

    /// <summary>
    /// Lets all colours that the level doesn't begin with come in one after the other, the first with the given refill. Those
    /// that the map draws with stay out of the first fill, so that its picture can be seen.
    /// </summary>
    public Numbers AddColors(int firstRefill, int most, LevelRecord level)
    {
        var start = Colors.Where(color => color.Turn <= 0).ToArray();
        var late = Colors.Where(color => color.Turn > 0).Select(color => color.Color);
        var unused = Enum.GetValues<BubbleColor>().Where(color => color >= BubbleColor.Pink && Colors.All(used => used.Color != color));
        return this with
        {
            Colors =
            [
                .. start,
                .. late.Concat(unused).Where((color, number) => start.Length + number < most || IsDrawn(color, level)).Select((color, number) => new BubbleColorTurn(
                    color, Math.Max(IsDrawn(color, level) ? 1 : 0, firstRefill + number * RefillsBetweenColors))),
            ],
        };
    }

    /// <summary>Leaves out the colours that almost no game of the level lives to see.</summary>
    public Numbers WithoutColorsAfter(double refill, LevelRecord level) => this with
    {
        Colors = [.. Colors.Where(color => color.Turn <= refill || IsDrawn(color.Color, level))],
    };

    private static bool IsDrawn(BubbleColor color, LevelRecord level) =>
        level.Segments.Any(segment => segment.StartSpawns.Any(piece => piece.Color == color));

    private static ObjectiveDataForConfig Scale(ObjectiveDataForConfig objective, double factor) => objective.ObjectiveType switch
    {
        ObjectiveType.Highscore => objective with
        {
            ObjectiveData = Round(ObjectiveJson.ReadNumber(objective.ObjectiveData) * factor, 500).ToString(CultureInfo.InvariantCulture),
        },
        ObjectiveType.Bubble when ObjectiveJson.ReadPieces(objective.ObjectiveData) is { BubbleType: BubbleType.Normal } pieces =>
            objective with { ObjectiveData = ObjectiveJson.Write(pieces with { Count = Round(pieces.Count * factor, 5) }) },
        _ => objective,
    };

    private static int Round(double number, int unit) => Math.Max(1, (int)Math.Round(number / unit)) * unit;
}
