namespace Pelorin.BubbleMinigame.Rules;

/// <summary>How a piece links up with its neighbours, in one byte: its colour, and a mark for crystals and for soap.</summary>
internal static class Link
{
    public const byte None = 0;

    private const int ColorMask = 15;
    private const int Crystal = 16;
    private const int Soap = 32;

    public static byte Of(BubbleTypeWithColor identity) => identity.Type switch
    {
        BubbleType.Normal => (byte)identity.Color,
        BubbleType.SoapBubble => (byte)((int)identity.Color | Soap),
        BubbleType.CrystalBlocker => (byte)((int)identity.Color | Crystal),
        _ => None,
    };

    /// <summary>Pieces of one colour join, but two crystals never do.</summary>
    public static bool Joins(byte one, byte other) => ((one ^ other) & ColorMask) == 0 && (one & other & Crystal) == 0;

    public static bool IsNormal(byte link) => link <= ColorMask;

    public static bool IsCrystal(byte link) => (link & Crystal) != 0;

    public static BubbleColor ColorOf(byte link) => (BubbleColor)(link & ColorMask);
}
