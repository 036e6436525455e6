namespace Pelorin.BubbleMinigame;

/// <summary>The tints of every piece colour, for lines, lights, particles, brushes and texts.</summary>
public static class BubbleColorHelper
{
    // A row for each colour from pink on, a column for each entry of BubbleColorHelperEnum; red, green, blue, opacity.
    private static readonly Color[][] Tints =
    [
        Row(0x5F0A61FF, 0xFF61F300, 0xFF8FEDFF, 0xFF9ECBFF, 0xFF75E2FF, 0xFFB1F1FF, 0xFFA0EAFF, 0xFF6BDEFF,
            0xFF47BAFF, 0xFFA0EAFF, 0xFF6BDEFF, 0xFF8FCEFF, 0xFF8FCEFF, 0xDB2CC8FF, 0xFFD5E9FF),
        Row(0x014FB0FF, 0x75DAFF00, 0x8FC3FFFF, 0x9EF2FFFF, 0x75FFFFFF, 0xB1FDFFFF, 0x79F4FFFF, 0x21D2E2FF,
            0x3BB8FFFF, 0x79F4FFFF, 0x21D2E2FF, 0x1FD4FFFF, 0x1FD4FFFF, 0x196FC8FF, 0xD2EFFFFF),
        Row(0x145C09FF, 0x71FD7D00, 0x00FF0BFF, 0x08FF00FF, 0x25FF00FF, 0xBDFFBFFF, 0x6EFF75FF, 0x21D429FF,
            0x45EF56FF, 0x6EFF75FF, 0x21D429FF, 0x60FA71FF, 0x09D921FF, 0x009803FF, 0xC6FFCCFF),
        Row(0x9F5E00FF, 0xFFB61E00, 0xFFFB00FF, 0xFFE900FF, 0xFFF000FF, 0xFFF9AAFF, 0xFFF275FF, 0xFFBE40FF,
            0xFDD932FF, 0xFFF275FF, 0xFFBE40FF, 0xFFED88FF, 0xFEDD1EFF, 0xD97C00FF, 0xFFF5C4FF),
        Row(0xAD3600FF, 0xFF884200, 0xFFA65DFF, 0xFFCF9EFF, 0xFFAF75FF, 0xFFC89BFF, 0xFFBF81FF, 0xFF9245FF,
            0xFF8213FF, 0xFFBF81FF, 0xFF9245FF, 0xFFC170FF, 0xFF7A00FF, 0xEC571AFF, 0xFFDEC2FF),
        Row(0x220552FF, 0xB170FF00, 0xC18FFFFF, 0xC49EFFFF, 0xB875FFFF, 0xC392FFFF, 0xD092FFFF, 0xB553FFFF,
            0x984FFFFF, 0xD092FFFF, 0x75DAFFFF, 0xA25DFFFF, 0x6915DCFF, 0x7415ECFF, 0xE0C9FFFF),
        Row(0x5E071EFF, 0xFF5A6D00, 0xFF8F91FF, 0xFF9EADFF, 0xFF5C4EFF, 0xFFA2B3FF, 0xFF8F99FF, 0xFF4C5BFF,
            0xFF3E59FF, 0xFF8F99FF, 0xB553FFFF, 0xFF4E65FF, 0xE10622FF, 0xE7202CFF, 0xFFC4CCFF),
    ];

    public static int AmountOfColors => Tints.Length;

    /// <summary>Black for a piece without a colour of its own.</summary>
    public static Color GetColor(BubbleColor color, BubbleColorHelperEnum use) =>
        color is BubbleColor.NoColor or BubbleColor.Random ? Color.Black : GetElementAt(color - BubbleColor.Pink, use);

    /// <param name="index">0 for pink, in the order of <see cref="BubbleColor"/>.</param>
    public static Color GetElementAt(int index, BubbleColorHelperEnum use) => Tints[index][(int)use];

    /// <summary>White, and then one colour after the other.</summary>
    public static Color GetRainbow(int step) =>
        step == 0 ? Color.White : GetElementAt((step - 1) % AmountOfColors, BubbleColorHelperEnum.ColorBombSpriteColor);

    /// <summary>Any colour, as strong as a feast needs it.</summary>
    public static Color PickBright() =>
        GetElementAt(Runtime.Current.Random.Range(0, AmountOfColors), BubbleColorHelperEnum.ColorBombSpriteColor);

    private static Color[] Row(params uint[] row) => [.. row.Select(tint => Color.FromHex(tint.ToString("X8")))];
}
