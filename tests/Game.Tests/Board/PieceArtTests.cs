/*
 * Checks the pictures of the pieces in two ways. One test looks up a picture for each mix of type,
 * colour, hits and open state. The other renders the coloured bubbles one by one, reduces each to
 * a lightness and a yellow-blue value, and demands enough distance between every two.
 */
using System.Numerics;

namespace Pelorin.Tests.Board.Screen;

public sealed class PieceArtTests
{
    [Fact]
    public void EveryPieceHasAPictureInEveryState()
    {
        _ = new HeadlessHost(Platform.ForTests());

        // Types without colour are tried with NoColor alone; the others go through all values of
        // BubbleColor. What is left in the list names the mixes that have no picture.
        var missing =
            from type in Enum.GetValues<BubbleType>()
            where type != BubbleType.Nothing
            from color in type.HasColor ? Enum.GetValues<BubbleColor>() : [BubbleColor.NoColor]
            from hits in new[] { 1, 2, 3 }
            from isOpen in new[] { false, true }
            let piece = new BubbleTypeWithColor(color, type)
            where PieceArt.Find(piece, hits, isOpen) == null
            select $"{piece}, {hits} hits, open: {isOpen}";

        Assert.Empty(missing);
    }

    /// <summary>One man in twelve hardly tells red from green, and symbols are slower to find than colours.</summary>
    [Fact]
    public void ColorsDifferAlsoWithoutRedAndGreen()
    {
        const float leastDifference = 12;
        var host = new HeadlessHost(Platform.ForTests());
        new Node("camera").Spawn().Add<Camera>();
        var screen = new UiNode("screen").Spawn();
        screen.Add<ScreenCanvas>();
        var image = new UiNode("bubble", screen).Stretch().Add(new Image());
        // One image serves all colours, so each sprite is set, stepped and rendered before the
        // next replaces it. Values below Pink are left out.
        var bubbles = Enum.GetValues<BubbleColor>().Where(color => color >= BubbleColor.Pink).ToDictionary(color => color, color =>
        {
            image.Sprite = PieceArt.Find(new(color, BubbleType.Normal));
            host.Step();
            using var picture = host.Render(100, 100);
            return SeeWithoutRedAndGreen(picture);
        });

        // Comparing keys with < takes each pair once and no colour with itself.
        var alike =
            from one in bubbles
            from other in bubbles
            where one.Key < other.Key && Vector2.Distance(one.Value, other.Value) < leastDifference
            select $"{one.Key} and {other.Key}: {Vector2.Distance(one.Value, other.Value)}";

        Assert.Empty(alike);
    }

    /// <summary>How light a bubble is between symbol and edge, and how yellow, in steps that the eye can just tell apart.</summary>
    private static Vector2 SeeWithoutRedAndGreen(RasterTarget picture)
    {
        var light = Vector3.Zero;
        const int places = 36;
        for (var i = 0; i < places; i++)
        {
            // Walks a ring of radius 36 around the middle of the 100 by 100 picture: i = 0 reads
            // pixel (86, 50), i = 9 reads (50, 86).
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / places);
            var color = picture[50 + (int)(36 * cos), 50 + (int)(36 * sin)];
            // The power of 2.2 turns stored values into amounts of light, which can be averaged;
            // the stored values cannot.
            light += new Vector3(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f)) / places;
        }

        // Both sets of weights add up to 1, so white gives (116, 0) and any grey has 0 as its
        // second value. Blue makes that value negative.
        var brightness = MathF.Cbrt(Vector3.Dot(light, new(0.278f, 0.667f, 0.055f)));
        return new(116 * brightness, 200 * (brightness - MathF.Cbrt(Vector3.Dot(light, new(0.027f, 0.126f, 0.847f)))));
    }
}
