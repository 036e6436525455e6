namespace Pelorin.BubbleMinigame;

/// <summary>Pieces as a whole, as the board, counters and generators show them.</summary>
public static class PieceArt
{
    /// <summary>The colour may be any.</summary>
    public static Sprite? Find(BubbleTypeWithColor piece)
    {
        var pictures = Runtime.Current.Belongings.Get<Found>().Pictures;
        if (!pictures.TryGetValue(piece, out var picture))
        {
            pictures[piece] = picture = Art.Find(NameOf(piece));
        }

        return picture;
    }

    /// <summary>By the name that levels give it, such as "PinkNormal" or "NoColorBone".</summary>
    public static Sprite? Find(string? name)
    {
        foreach (var color in Enum.GetValues<BubbleColor>())
        {
            if (name?.StartsWith(color.ToString(), StringComparison.Ordinal) == true
                && Enum.TryParse<BubbleType>(name.AsSpan(color.ToString().Length), out var type))
            {
                return Find(new BubbleTypeWithColor(color, type));
            }
        }

        return null;
    }

    private static string NameOf(BubbleTypeWithColor piece)
    {
        var isAny = piece.Color is BubbleColor.Random or BubbleColor.NoColor;
        var color = isAny ? "any" : piece.Color.ToString().ToLowerInvariant();
        return piece.Type switch
        {
            BubbleType.Normal => isAny ? "level/goals/any-bubble" : "level/bubbles/" + color,
            BubbleType.SoapBubble => isAny ? "level/goals/any-soap" : "level/bubbles/" + color,
            BubbleType.CrystalBlocker => isAny ? "level/goals/any-crystal" : "level/obstacles/crystal-" + color,
            BubbleType.ColorBang => "level/powerups/color-bang-" + color,
            BubbleType.ColorBomb => "level/powerups/color-bomb-" + color,
            BubbleType.CrossColorChanger => "level/powerups/paint-" + color,
            BubbleType.Dynamite => "level/powerups/dynamite",
            BubbleType.Blocker => "level/obstacles/stone-3",
            BubbleType.IceBlocker => "level/obstacles/ice-3",
            BubbleType.DiamondBlocker => "level/obstacles/gem-rock",
            BubbleType.FlowerPot => "level/obstacles/flower-pot",
            BubbleType.ClosedFlower => "level/obstacles/flower-closed",
            BubbleType.PadlockBlocker => "level/obstacles/padlock",
            _ => "level/obstacles/" + piece.Type.ToString().ToLowerInvariant(),
        };
    }

    private sealed class Found
    {
        public Dictionary<BubbleTypeWithColor, Sprite?> Pictures { get; } = [];
    }
}
