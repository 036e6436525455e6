/*
 * Translates between the goals written in a level file and the objectives of the game, whose data
 * is text. Read takes the "all" forms first, since they have no count, and then goes by the number
 * and form of the words. Write produces wording that Read understands, so names in both tables
 * must be unique in either direction. Null from Read means that the goal isn't understood.
 */
using System.Globalization;

namespace Pelorin.LevelFiles;

/// <summary>What a level asks for, such as "6000 points", "2 bones", "12 pink crystals" or "all soap".</summary>
public static class GoalList
{
    private const string Everything = "all soap";

    /// <summary>
    /// Names are plurals. Write cuts the final "s" for a count of 1 and TryFind puts one back, so a
    /// name ending in two would not survive the trip.
    /// </summary>
    private static readonly Dictionary<string, BubbleType> Names = new()
    {
        ["bubbles"] = BubbleType.Normal,
        ["bones"] = BubbleType.Bone,
        ["stones"] = BubbleType.Blocker,
        ["ice"] = BubbleType.IceBlocker,
        ["rocks"] = BubbleType.DiamondBlocker,
        ["crystals"] = BubbleType.CrystalBlocker,
        ["soap"] = BubbleType.SoapBubble,
        ["pots"] = BubbleType.FlowerPot,
        ["padlocks"] = BubbleType.PadlockBlocker,
        ["flowers"] = BubbleType.ClosedFlower,
        ["dynamites"] = BubbleType.Dynamite,
        ["paintbuckets"] = BubbleType.CrossColorChanger,
        ["colorbombs"] = BubbleType.ColorBomb,
        ["colorbangs"] = BubbleType.ColorBang,
    };

    private static readonly Dictionary<string, IconTypes> Icons = new()
    {
        ["dynamite"] = IconTypes.Dynamite,
        ["colorbomb"] = IconTypes.ColorBomb,
        ["paint"] = IconTypes.CrossColorChanger,
        ["key"] = IconTypes.PadlockKey,
    };

    public static ObjectiveDataForConfig? Read(string goal)
    {
        if (goal == Everything)
        {
            // Random stands for soap of every colour, and Write turns it back into "all soap".
            return new(ObjectiveType.SoapBubble, Text((int)BubbleColor.Random));
        }

        if (goal.Split(' ') is ["all", var soap, "soap"] && ColorList.ReadColor(soap) is { } soapColor)
        {
            return new(ObjectiveType.SoapBubble, Text((int)soapColor));
        }

        var words = goal.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Signs, letters and numbers too large for an int all end in null here.
        if (words.Length is < 2 or > 3 || !int.TryParse(words[0], NumberStyles.None, CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }

        // "12 pink crystals" has three words and takes the arm with a colour. "2 bones" has two,
        // and its colour becomes Random or NoColor, depending on whether the type has colours. "3
        // soap" is a Bubble objective, unlike "all soap".
        return words switch
        {
            [_, "points"] => new(ObjectiveType.Highscore, Text(count)),
            [_, "carpets"] => new(ObjectiveType.Carpet, Text(count)),
            [_, var icon, "icons"] when Icons.TryGetValue(icon, out var type) =>
                new(ObjectiveType.Icon, ObjectiveJson.Write(new IconTypeWithCount(count, type))),
            [_, var piece] when TryFind(piece, out var type) =>
                Pieces(count, type, type.HasColor ? BubbleColor.Random : BubbleColor.NoColor),
            [_, var name, var piece] when TryFind(piece, out var type) && ColorList.ReadColor(name) is { } color =>
                Pieces(count, type, color),
            _ => null,
        };
    }

    /// <summary>
    /// The condition on Icon holds for whatever is read; it only gives the result a name. Types
    /// without an arm are read as pieces.
    /// </summary>
    public static string Write(ObjectiveDataForConfig goal) => goal.ObjectiveType switch
    {
        ObjectiveType.Highscore => $"{goal.ObjectiveData} points",
        ObjectiveType.Carpet => $"{goal.ObjectiveData} carpets",
        ObjectiveType.SoapBubble => ObjectiveJson.ReadNumber(goal.ObjectiveData) is var color and > (int)BubbleColor.Random
            ? $"all {ColorList.Write((BubbleColor)color)} soap"
            : Everything,
        ObjectiveType.Icon when ObjectiveJson.ReadIcons(goal.ObjectiveData) is var icons =>
            $"{icons.Count} {Icons.First(icon => icon.Value == icons.IconType).Key} icons",
        _ => Write(ObjectiveJson.ReadPieces(goal.ObjectiveData)),
    };

    private static string Write(BubbleObjectiveWithCount goal)
    {
        // Random and NoColor lie below Pink and are left out, and Read fills them in again from
        // the type.
        var color = goal.BubbleColor >= BubbleColor.Pink ? $"{ColorList.Write(goal.BubbleColor)} " : "";
        // Throws for a type that is not in Names.
        var piece = Names.First(piece => piece.Value == goal.BubbleType).Key;
        return $"{goal.Count} {color}{(goal.Count == 1 ? piece.TrimEnd('s') : piece)}";
    }

    /// <summary>
    /// Tries the word as it stands, then with an "s", so "1 bone" finds "bones" while "ice" fits at
    /// once.
    /// </summary>
    private static bool TryFind(string piece, out BubbleType type) =>
        Names.TryGetValue(piece, out type) || Names.TryGetValue(piece + "s", out type);

    private static ObjectiveDataForConfig Pieces(int count, BubbleType type, BubbleColor color) =>
        new(ObjectiveType.Bubble, ObjectiveJson.Write(new BubbleObjectiveWithCount(count, type, color)));

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
