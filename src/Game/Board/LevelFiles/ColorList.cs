/*
 * Reads and writes the colours of a level, each with the refill that brings it, where turn 0 means
 * from the start. ColorList.Read gives null for entries it can't understand and leaves the
 * complaint to its caller.
 */
using System.Globalization;

namespace Pelorin.LevelFiles;

/// <summary>The colours of a level: "pink, yellow after 3" brings yellow with the third refill.</summary>
internal static class ColorList
{
    public static BubbleColorTurn? Read(string entry)
    {
        var turn = 0;
        var words = entry.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // NumberStyles.None lets only digits through, so "yellow after -3" is refused.
        var isSound = words.Length == 1
            || words is [_, "after", var refills] && int.TryParse(refills, NumberStyles.None, CultureInfo.InvariantCulture, out turn);
        return isSound && ReadColor(words[0]) is { } color ? new(color, turn) : null;
    }

    /// <summary>
    /// Enum.TryParse also accepts numbers, hence the look at the first character. An empty name
    /// fails before that look.
    /// </summary>
    public static BubbleColor? ReadColor(string name) =>
        Enum.TryParse<BubbleColor>(name, ignoreCase: true, out var color) && color >= BubbleColor.Pink && !char.IsDigit(name[0])
            ? color
            : null;

    public static string Write(IEnumerable<BubbleColorTurn> colors) => string.Join(", ", colors.Select(Write));

    public static string Write(BubbleColor color) => color.ToString().ToLowerInvariant();

    private static string Write(BubbleColorTurn color) =>
        color.Turn > 0 ? $"{Write(color.Color)} after {color.Turn}" : Write(color.Color);
}
