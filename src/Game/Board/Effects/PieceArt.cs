/*
 * Turns a piece and its state into a sprite. Find builds the asset name with NameOf, remembers it
 * under piece, hits and openness, and then asks Art for the sprite on each call; only names are
 * kept here. FindProduct reads the icon name that a level gives a generator, splits it into colour
 * and type, and goes through Find with the default state.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What pieces look like, on the board, in counters and generators, and in pictures of levels.</summary>
public static class PieceArt
{
    /// <summary>
    /// Also the default of Find, so a caller that knows no hits gets the picture of an untouched
    /// piece, such as "level/obstacles/stone-3".
    /// </summary>
    private const int MostHits = 3;

    /// <summary>The colour may be any.</summary>
    /// <param name="hitsLeft">Stones and ice look weaker with every hit.</param>
    /// <param name="isOpen">Flowers and their pots open before they go.</param>
    public static Sprite? Find(BubbleTypeWithColor piece, int hitsLeft = MostHits, bool isOpen = false)
    {
        var names = Runtime.Current.Belongings.Get<Known>().Names;
        if (!names.TryGetValue((piece, hitsLeft, isOpen), out var name))
        {
            // Numbers outside the enum are turned away here, because the switch in NameOf throws
            // for a type without an arm. A type added to BubbleType needs an arm there. The null
            // is remembered too.
            names[(piece, hitsLeft, isOpen)] = name = Enum.IsDefined(piece.Type) ? NameOf(piece, hitsLeft, isOpen) : null;
        }

        return name == null ? null : Art.Find(name);
    }

    /// <summary>What looks out of the chute of a generator.</summary>
    public static Sprite? FindProduct(LevelRecord level, BubblePosition generator)
    {
        // A generator without a config leaves the name null; then no colour matches and the result
        // is null.
        var name = level.GetConfigForSpecificGenerator(generator)?.IconName;
        foreach (var color in Enum.GetValues<BubbleColor>())
        {
            // Such as "PinkNormal" or "NoColorBone".
            if (name?.StartsWith(color.ToString(), StringComparison.Ordinal) == true
                && Enum.TryParse<BubbleType>(name.AsSpan(color.ToString().Length), out var type))
            {
                return Find(new BubbleTypeWithColor(color, type));
            }
        }

        return null;
    }

    /// <summary>
    /// Only stones and ice use hitsLeft: a Blocker with 2 left gives "level/obstacles/stone-2".
    /// Only flowers and pots use isOpen.
    /// </summary>
    private static string? NameOf(BubbleTypeWithColor piece, int hitsLeft, bool isOpen)
    {
        var isAny = piece.Color is BubbleColor.Random or BubbleColor.NoColor;
        var color = isAny ? "any" : piece.Color.ToString().ToLowerInvariant();
        return piece.Type switch
        {
            BubbleType.Nothing => null,
            BubbleType.Normal => isAny ? "level/goals/any-bubble" : "level/bubbles/" + color,
            BubbleType.SoapBubble => isAny ? "level/goals/any-soap" : "level/bubbles/" + color,
            BubbleType.CrystalBlocker => isAny ? "level/goals/any-crystal" : "level/obstacles/crystal-" + color,
            BubbleType.ColorBang => "level/powerups/color-bang-" + color,
            BubbleType.ColorBomb => "level/powerups/color-bomb-" + color,
            BubbleType.CrossColorChanger => "level/powerups/paint-" + color,
            BubbleType.Dynamite => "level/powerups/dynamite",
            BubbleType.Blocker => $"level/obstacles/stone-{hitsLeft}",
            BubbleType.IceBlocker => $"level/obstacles/ice-{hitsLeft}",
            BubbleType.DiamondBlocker => "level/obstacles/gem-rock",
            BubbleType.Bone => "level/obstacles/bone",
            BubbleType.FlowerPot => isOpen ? "level/obstacles/flower-pot-open" : "level/obstacles/flower-pot",
            BubbleType.ClosedFlower => isOpen ? "level/obstacles/flower-open" : "level/obstacles/flower-closed",
            BubbleType.Generator => "level/obstacles/generator",
            BubbleType.PadlockBlocker => "level/obstacles/padlock",
        };
    }

    /// <summary>
    /// A type of its own, by which Belongings can find the names; they live with the current
    /// runtime.
    /// </summary>
    private sealed class Known
    {
        public Dictionary<(BubbleTypeWithColor Piece, int HitsLeft, bool IsOpen), string?> Names { get; } = [];
    }
}
