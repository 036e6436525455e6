/*
 * Names the pictures that make up a piece, in the order in which they are stacked. Of yields one
 * base picture chosen by type, then a soap film and a key where they apply, so a piece has one to
 * three pictures.
 */
namespace Pelorin.LevelLab.Pictures;

/// <summary>The pictures that show a piece, the lowest first.</summary>
internal static class PieceLook
{
    private const string Obstacles = "level/obstacles/";
    private const string Powerups = "level/powerups/";

    public static IEnumerable<string> Of(Piece piece)
    {
        // Colours become part of a file name, hence lower case that doesn't depend on the language
        // of the machine.
        var color = piece.Color.ToString().ToLowerInvariant();
        yield return piece.Type switch
        {
            BubbleType.Blocker => $"{Obstacles}stone-{piece.HitsLeft}",
            BubbleType.IceBlocker => $"{Obstacles}ice-{piece.HitsLeft}",
            BubbleType.Bone => $"{Obstacles}bone",
            BubbleType.CrystalBlocker => $"{Obstacles}crystal-{color}",
            BubbleType.DiamondBlocker => $"{Obstacles}gem-rock",
            BubbleType.FlowerPot => $"{Obstacles}flower-pot",
            BubbleType.Generator => $"{Obstacles}generator",
            BubbleType.PadlockBlocker => $"{Obstacles}padlock",
            BubbleType.ClosedFlower => $"{Obstacles}flower-closed",
            BubbleType.Dynamite => $"{Powerups}dynamite",
            BubbleType.ColorBang => $"{Powerups}color-bang-{color}",
            BubbleType.CrossColorChanger => $"{Powerups}paint-{color}",
            BubbleType.ColorBomb => $"{Powerups}color-bomb-{color}",
            _ => $"level/bubbles/{color}",
        };

        // A soap bubble has no case above, so it gets the plain bubble of its colour, and the film
        // goes over that.
        if (piece.Type == BubbleType.SoapBubble)
            yield return $"{Obstacles}soap-film";
        if (piece.IsKeyBubble)
            yield return "level/icons/key";
    }
}
