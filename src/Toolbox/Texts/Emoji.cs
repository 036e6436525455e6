/*
 * Builds a lookup from the name of a code point to the string that shows it. The table of
 * hexadecimal numbers and ranges is split, widened to single code points and turned into a
 * dictionary once, when the static field is initialized. A piece that isn't hexadecimal or a code
 * point listed twice would throw there and leave the class unusable.
 */
using System.Globalization;

namespace Assets.Scripts.Miscellaneous;

/// <summary>Emojis by their code points, such as "U+1F436" for a dog.</summary>
public static class Emoji
{
    /// <summary>Code points, or the first and the last of several.</summary>
    private const string CodePoints = """
        1F996 1F995
        A9 AE 203C 2049 2122 2139 2194-2199 21A9-21AA 231A-231B 2328 23CF 23E9-23F3 23F8-23FA 24C2 25AA-25AB 25B6 25C0
        25FB-25FE 2600-2604 260E 2611 2614-2615 2618 261D 2620 2622-2623 2626 262A 262E-262F 2638-263A 2648-2653 2660
        2663 2665-2666 2668 267B 267F 2692-2694 2696-2697 2699 269B-269C 26A0-26A1 26AA-26AB 26B0-26B1 26BD-26BE
        26C4-26C5 26C8 26CE-26CF 26D1 26D3-26D4 26E9-26EA 26F0-26F5 26F7-26FA 26FD 2702 2705 2708-270D 270F 2712 2714
        2716 271D 2721 2728 2733-2734 2744 2747 274C 274E 2753-2755 2757 2763-2764 2795-2797 27A1 27B0 27BF 2934-2935
        2B05-2B07 2B1B-2B1C 2B50 2B55 3030 303D 3297 3299 1F004 1F0CF 1F170-1F171 1F17E-1F17F 1F18E 1F191-1F19A
        1F201-1F202 1F21A 1F22F 1F232-1F23A 1F250-1F251 1F300-1F321 1F324-1F393 1F396-1F397 1F399-1F39B 1F39E-1F3F0
        1F3F3-1F3F5 1F3F7-1F4FD 1F4FF-1F53D 1F549-1F54E 1F550-1F567 1F56F-1F570 1F573-1F579 1F587 1F58A-1F58D 1F590
        1F595-1F596 1F5A5 1F5A8 1F5B1-1F5B2 1F5BC 1F5C2-1F5C4 1F5D1-1F5D3 1F5DC-1F5DE 1F5E1 1F5E3 1F5EF 1F5F3
        1F5FA-1F64F 1F680-1F6C5 1F6CB-1F6D0 1F6E0-1F6E5 1F6E9 1F6EB-1F6EC 1F6F0 1F6F3 1F910-1F918 1F980-1F984 1F9C0
        """;

    /// <summary>
    /// A null separator splits at any white space, line breaks included. A single number gives an
    /// array of one, so its first and last end are the same and the range has one member; 2194-2199
    /// gives six. X4 pads to at least four capital digits: A9 becomes "U+00A9", while 1F996 becomes
    /// "U+1F996".
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> Emojis = CodePoints
        .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        .Select(range => range.Split('-').Select(end => int.Parse(end, NumberStyles.HexNumber, CultureInfo.InvariantCulture)).ToArray())
        .SelectMany(ends => Enumerable.Range(ends[0], ends[^1] - ends[0] + 1))
        .ToDictionary(codePoint => $"U+{codePoint:X4}", char.ConvertFromUtf32);
}
