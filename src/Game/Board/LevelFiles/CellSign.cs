/*
 * Translates between the short signs of a level map and the piece, number and cell they stand for.
 * Read matches the pattern, then PieceOf, CellOf and NumberOf each turn their groups into values;
 * ToString goes the other way. Colors and LetterOf serve both directions, so a change to either
 * changes how existing maps are read. A belt is kept only as its Hour, since its shape and group
 * depend on the neighbours, which BeltPaths looks at.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pelorin.LevelFiles;

/// <summary>One sign of a map: a piece and what lies under it, such as "b2#", a stone with two hits on carpet.</summary>
/// <param name="Count">The hits of a stone or of ice, the recipe of a generator; 1 where none is written.</param>
/// <param name="Hour">Where a belt leads, as on a clock: 12, 2, 4, 6, 8 or 10. 0 if there is none.</param>
public readonly partial record struct CellSign(BubbleTypeWithColor Piece, int Count, SpecialCellData Cell, int Hour)
{
    /// <summary>
    /// The place of a letter is its distance from BubbleColor.Random, so the letters must keep the
    /// order of the enum.
    /// </summary>
    private const string Colors = "?PBGYOVR";

    /// <summary>
    /// Built from LetterOf when the type is first used. A piece type without a letter, or two with
    /// the same one, makes this throw.
    /// </summary>
    private static readonly Dictionary<string, BubbleType> PiecesByLetter = Enum.GetValues<BubbleType>().ToDictionary(LetterOf);

    /// <summary>A cell with nothing on it and nothing under it.</summary>
    public static CellSign Empty { get; } = Of(new(BubbleColor.NoColor, BubbleType.Nothing));

    /// <summary>
    /// -1 in the cell stands for no number.
    /// </summary>
    public static CellSign Of(BubbleTypeWithColor piece) =>
        new(piece, 1, new(piece.Type == BubbleType.PadlockBlocker ? SpecialCellType.Padlock : SpecialCellType.None, -1, 0), 0);

    public static BubbleColor? ColorOf(char letter) =>
        Colors.IndexOf(letter) is var index and >= 0 ? BubbleColor.Random + index : null;

    /// <summary>
    /// Null if the text doesn't fit the pattern or the piece and its colour don't go together.
    /// "b2#" gives a Blocker, Count 2 and a carpet; "k3" gives Count 1 and a padlock cell with Id
    /// 3.
    /// </summary>
    public static CellSign? Read(string text)
    {
        if (Pattern().Match(text) is not { Success: true } sign || PieceOf(sign) is not { } piece)
        {
            return null;
        }

        // The number of a padlock is that of its pair, and belongs to the cell.
        var count = piece.Type == BubbleType.PadlockBlocker ? 1 : NumberOf(sign.Groups["count"], 1);
        return new(piece, count, CellOf(sign, piece.Type), NumberOf(sign.Groups["hour"], 0));
    }

    /// <summary>
    /// The switch binds tighter than the plus signs, so it chooses only the last part of the sign.
    /// </summary>
    public override string ToString() => Write(Piece) + NumberOfPiece + Cell.Type switch
    {
        SpecialCellType.Carpet => "#",
        SpecialCellType.PadlockKey => Cell.Id > 0 ? $"!{Cell.Id}" : "!",
        SpecialCellType.Multiplicator => Cell.Id > 1 ? $"x{Cell.Id}" : "",
        _ => Hour > 0 ? $">{Hour}" : "",
    };

    /// <summary>
    /// A colour below Random is written as "?", since Math.Max keeps the index from going negative.
    /// </summary>
    internal static string Write(BubbleTypeWithColor piece) =>
        LetterOf(piece.Type) + (piece.Type.HasColor ? Colors[Math.Max(0, piece.Color - BubbleColor.Random)].ToString() : "");

    /// <summary>
    /// A count of 1 is left out, because Read takes a missing number for 1.
    /// </summary>
    private string NumberOfPiece => Piece.Type switch
    {
        { HasHits: true } or BubbleType.Generator when Count > 1 => $"{Count}",
        BubbleType.PadlockBlocker when Cell.Id > 0 => $"{Cell.Id}",
        _ => "",
    };

    private static string LetterOf(BubbleType piece) => piece switch
    {
        BubbleType.Nothing => "_",
        BubbleType.Normal => "",
        BubbleType.Blocker => "b",
        BubbleType.IceBlocker => "i",
        BubbleType.Bone => "n",
        BubbleType.DiamondBlocker => "d",
        BubbleType.ClosedFlower => "f",
        BubbleType.FlowerPot => "w",
        BubbleType.Generator => "g",
        BubbleType.PadlockBlocker => "k",
        BubbleType.Dynamite => "D",
        BubbleType.SoapBubble => "s",
        BubbleType.CrystalBlocker => "c",
        BubbleType.ColorBang => "*",
        BubbleType.CrossColorChanger => "+",
        BubbleType.ColorBomb => "@",
    };

    /// <summary>
    /// A missing letter gives the empty string, which is the entry of Normal, so "P" alone is a
    /// plain bubble. Types with a colour must name one and the others must not: "bP" gives null if
    /// stones have none.
    /// </summary>
    private static BubbleTypeWithColor? PieceOf(Match sign)
    {
        var color = sign.Groups["color"];
        return PiecesByLetter.TryGetValue(sign.Groups["letter"].Value, out var type) && type.HasColor == color.Success
            ? new(color.Success ? ColorOf(color.Value[0])!.Value : BubbleColor.NoColor, type)
            : null;
    }

    /// <summary>
    /// A belt ends up as None here, or as Padlock under a padlock; only Hour tells of it.
    /// </summary>
    private static SpecialCellData CellOf(Match sign, BubbleType piece) => sign.Groups["cell"].Value switch
    {
        "#" => new(SpecialCellType.Carpet, -1, 0),
        ['!', ..] => new(SpecialCellType.PadlockKey, NumberOf(sign.Groups["pair"], -1), 0),
        ['x', ..] => new(SpecialCellType.Multiplicator, NumberOf(sign.Groups["factor"], 1), 0),
        _ when piece == BubbleType.PadlockBlocker => new(SpecialCellType.Padlock, NumberOf(sign.Groups["count"], -1), 0),
        _ => new(SpecialCellType.None, -1, 0),
    };

    private static int NumberOf(System.Text.RegularExpressions.Group digits, int otherwise) =>
        digits.Success ? int.Parse(digits.Value, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>
    /// The letter is matched lazily, so that "P" is tried as a colour first. In "sP" that fails,
    /// and "s" becomes the letter after all.
    /// </summary>
    [GeneratedRegex(@"^(?<letter>\D)??(?<color>[?PBGYOVR])?(?<count>[1-9])?(?<cell>#|!(?<pair>[1-9])?|x(?<factor>[2-9])|>(?<hour>12|2|4|6|8|10))?$")]
    private static partial Regex Pattern();
}
