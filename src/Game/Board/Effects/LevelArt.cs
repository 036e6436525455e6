/*
 * Finds sprites by asset name or by piece and remembers both kinds of answer. A piece is turned
 * into a name by NameOf, then goes through the indexer for names, which asks the platform's assets
 * the first time. FindPiece starts one step earlier, by splitting a name from level data into
 * colour and type.
 */
using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>The pictures of the board, looked up once.</summary>
public sealed class LevelArt
{
    private readonly Dictionary<string, Sprite?> sprites = [];
    private readonly Dictionary<BubbleTypeWithColor, Sprite?> pieces = [];

    /// <summary>
    /// Held by the running Runtime instead of a static field, so the remembered sprites belong to
    /// that runtime.
    /// </summary>
    public static LevelArt Current => Runtime.Current.Belongings.Get<LevelArt>();

    public Sprite? this[string name]
    {
        get
        {
            if (!sprites.TryGetValue(name, out var sprite))
            {
                // A null is stored as well, so a name without a picture is asked for only once.
                sprites[name] = sprite = Runtime.Current.Platform.Assets.Get<Sprite>(name);
            }

            return sprite;
        }
    }

    /// <summary>A piece as a whole, as counters and generators show it. The colour may be any.</summary>
    public Sprite? this[BubbleTypeWithColor piece]
    {
        get
        {
            if (!pieces.TryGetValue(piece, out var sprite))
            {
                pieces[piece] = sprite = this[NameOf(piece)];
            }

            return sprite;
        }
    }

    /// <summary>By the name that levels give it, such as "PinkNormal" or "NoColorBone".</summary>
    public Sprite? FindPiece(string? name)
    {
        foreach (var color in Enum.GetValues<BubbleColor>())
        {
            // "PinkNormal" starts with "Pink", and the rest, "Normal", is parsed as the type. If
            // the rest is no type, the loop tries the next colour. A null name matches nothing and
            // ends in null.
            if (name?.StartsWith(color.ToString(), StringComparison.Ordinal) == true
                && Enum.TryParse<BubbleType>(name.AsSpan(color.ToString().Length), out var type))
            {
                return this[new BubbleTypeWithColor(color, type)];
            }
        }

        return null;
    }

    private static string NameOf(BubbleTypeWithColor piece)
    {
        // Random and NoColor share one picture. Types whose name has no colour ignore this, and
        // types without an arm use their own name in lower case, so Bone gives
        // "level/obstacles/bone".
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
}
