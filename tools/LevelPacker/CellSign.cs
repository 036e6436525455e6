using System.Globalization;
using System.Text.RegularExpressions;

namespace Pelorin.LevelPacker;

/// <summary>One sign of a map: a piece and what lies under it, such as "b2#", a stone with two hits on carpet.</summary>
/// <param name="Count">The hits of a stone or of ice, the recipe of a generator; 1 where none is written.</param>
/// <param name="Hour">Where a belt leads, as on a clock: 12, 2, 4, 6, 8 or 10. 0 if there is none.</param>
internal readonly partial record struct CellSign(BubbleTypeWithColor Piece, int Count, SpecialCellData Cell, int Hour)
{
    private const string Colors = "?PBGYOVR";

    public static BubbleColor? ColorOf(char letter) =>
        Colors.IndexOf(letter) is var index and >= 0 ? BubbleColor.Random + index : null;

    public static CellSign? Read(string text)
    {
        if (Pattern().Match(text) is not { Success: true } sign)
        {
            return null;
        }

        var piece = PieceOf(sign.Groups["piece"].Value);
        return new(piece, NumberOf(sign.Groups["count"], 1), CellOf(sign, piece.Type), NumberOf(sign.Groups["hour"], 0));
    }

    private static BubbleTypeWithColor PieceOf(string text)
    {
        var type = text[0] switch
        {
            'b' => BubbleType.Blocker,
            'i' => BubbleType.IceBlocker,
            'n' => BubbleType.Bone,
            'd' => BubbleType.DiamondBlocker,
            'f' => BubbleType.ClosedFlower,
            'w' => BubbleType.FlowerPot,
            'g' => BubbleType.Generator,
            'k' => BubbleType.PadlockBlocker,
            'D' => BubbleType.Dynamite,
            's' => BubbleType.SoapBubble,
            'c' => BubbleType.CrystalBlocker,
            '*' => BubbleType.ColorBang,
            '+' => BubbleType.CrossColorChanger,
            '@' => BubbleType.ColorBomb,
            '_' => BubbleType.Nothing,
            _ => BubbleType.Normal,
        };
        return new(type.HasColor ? ColorOf(text[^1])!.Value : BubbleColor.NoColor, type);
    }

    private static SpecialCellData CellOf(Match sign, BubbleType piece) => sign.Groups["cell"].Value switch
    {
        "#" => new(SpecialCellType.Carpet, -1, 0),
        "!" => new(SpecialCellType.PadlockKey, -1, 0),
        ['x', ..] => new(SpecialCellType.Multiplicator, NumberOf(sign.Groups["factor"], 1), 0),
        _ when piece == BubbleType.PadlockBlocker => new(SpecialCellType.Padlock, -1, 0),
        _ => new(SpecialCellType.None, -1, 0),
    };

    private static int NumberOf(System.Text.RegularExpressions.Group digits, int otherwise) =>
        digits.Success ? int.Parse(digits.Value, CultureInfo.InvariantCulture) : otherwise;

    [GeneratedRegex(@"^(?<piece>[sc*+@]?[?PBGYOVR]|[binfwdgkD_])(?<count>[1-9])?(?<cell>#|!|x(?<factor>[2-9])|>(?<hour>12|2|4|6|8|10))?$")]
    private static partial Regex Pattern();
}
