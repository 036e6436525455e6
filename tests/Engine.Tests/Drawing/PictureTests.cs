/*
 * Checks what ends up in the picture for sprites, bordered images, gauges, masks, clip areas,
 * groups and debug lines. The tests spawn nodes before the camera made by the constructor, often
 * through Show, render with the HeadlessHost and compare colours through AssertColor, which finds
 * the pixel of a world position with At. These helpers fit only pictures of 108 by 192 pixels; the
 * test of borders renders a larger one and indexes its pixels directly. A few tests need no
 * picture and ask the objects themselves.
 */
using SkiaSharp;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Drawing;

/// <summary>Draws small scenes, 10 pixels for each unit of the world, and looks at single pixels.</summary>
public sealed class PictureTests
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Blue = new(0, 0, 1);

    private readonly HeadlessHost host = new();
    /// <summary>
    /// Red is the left half and blue the right. At 100 pixels a unit the sprite covers 4 by 2
    /// units, which the places read below rely on.
    /// </summary>
    private readonly Sprite redAndBlue = Pictures.Halves(SKColors.Red, SKColors.Blue, 400, 200);

    /// <summary>
    /// A half height of 9.6 shows 19.2 units, so 192 pixels make 10 for each. The width of 108
    /// pixels then reaches from -5.4 to 5.4.
    /// </summary>
    public PictureTests() => new Node("camera").Spawn().Add(new Camera { HalfHeight = 9.6f });

    [Fact]
    public void SpritesTurnMirrorStretchAndTakeATint()
    {
        Show(new(0, 5), new SpriteView { Sprite = redAndBlue });
        Show(new(0, 2), new SpriteView { Sprite = redAndBlue, FlipX = true });
        // The tint multiplies each channel: red becomes (0.5, 0, 0) and blue stays as it is. The
        // size replaces the sprite's own, so the strip ends at y = -2.5 and -2.7 is black.
        Show(new(0, -2), new SpriteView { Sprite = redAndBlue, Size = new(8, 1), Color = new(0.5f, 1, 1) });
        // A positive angle turns counterclockwise, so the red left end points down, to y = -7, and
        // the blue one up.
        Show(new(0, -6), new SpriteView { Sprite = redAndBlue }).LocalRotation = 90;

        using var picture = host.Render(108, 192);
        AssertColor(Red, picture, -1, 5);
        AssertColor(Blue, picture, 1, 5);
        AssertColor(Blue, picture, -1, 2);
        AssertColor(Red, picture, 1, 2);
        AssertColor(new(0.5f, 0, 0), picture, -3.8f, -2);
        AssertColor(Blue, picture, 3.8f, -2);
        AssertColor(Color.Black, picture, 0, -2.7f);
        AssertColor(Red, picture, 0.5f, -7);
        AssertColor(Blue, picture, -0.5f, -5);
    }

    [Fact]
    public void ASpriteThatHasShrunkToNothingHidesNoOther()
    {
        Show(new(0, 5), new SpriteView { Sprite = redAndBlue });
        // The vanished sprite is added between two visible ones, so both what comes before it and
        // what comes after it are checked.
        Show(new(0, 0), new SpriteView { Sprite = redAndBlue }).LocalScale = Vector2.Zero;
        Show(new(0, 2), new SpriteView { Sprite = redAndBlue });

        using var picture = host.Render(108, 192);
        AssertColor(Red, picture, -1, 5);
        AssertColor(Red, picture, -1, 2);
    }

    [Fact]
    public void BordersKeepTheirWidthAndShadowsStayOutside()
    {
        using var bitmap = new SKBitmap(50, 40);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { Color = SKColors.Red })
        {
            canvas.Clear(SKColors.Blue);
            // The red square is exactly what the borders leave over. At the left 10 pixels hang
            // over and 10 more are border, so red begins at 20; the other three sides have 10
            // pixels of border each.
            canvas.DrawRect(20, 10, 20, 20, paint);
        }

        // Two pixels a unit; the picture hangs over by 5 units at its left, where it has a border of 5 more.
        var frame = new Sprite
        {
            Name = "frame",
            Texture = new Texture(SKImage.FromBitmap(bitmap)),
            Pixels = new(0, 0, 50, 40),
            Size = new(20, 20),
            Trimmed = new(-5, 0, 25, 20),
            Border = new(5, 5, 5, 5),
        };
        var sheet = new UiNode("sheet").Spawn().Add<ScreenCanvas>().Node;
        new UiNode("box", sheet) { SizeDelta = new(400, 200) }.Add(new Image(frame));
        // Two borders of 5 do not fit into a height of 6. The pixels expected in row 660 agree
        // with shrinking them to 6 / 10: the overhang of 5 becomes 3, so 2 to the left of the box
        // is blue and 5 is black.
        new UiNode("too low for its borders", sheet) { SizeDelta = new(400, 6), AnchoredPosition = new(0, 300) }.Add(new Image(frame));

        using var picture = host.Render(1080, 1920);
        // At this size a canvas unit is one pixel, and the box of 400 by 200 lies around the
        // centre (540, 960). Left of its edge, the overhang of 5 colours pixel -4 but not -7;
        // inside, the border of 5 covers +3 and leaves +7 red.
        var (left, top) = (540 - 200, 960 - 100);
        Assert.Equal(Color.Black, picture[left - 5, 660]);
        Assert.Equal(Blue, picture[left - 2, 660]);
        Assert.Equal(Color.Black, picture[left - 7, 960]);
        Assert.Equal(Blue, picture[left - 4, 960]);
        Assert.Equal(Blue, picture[left + 3, 960]);
        Assert.Equal(Red, picture[left + 7, 960]);
        Assert.Equal(Blue, picture[left + 397, 960]);
        Assert.Equal(Blue, picture[540, top + 3]);
        Assert.Equal(Red, picture[540, top + 7]);
    }

    [Theory]
    [InlineData(FillDirection.ToRight, -1.5f, 0, 1.5f, 0)]
    [InlineData(FillDirection.ToLeft, 1.5f, 0, -1.5f, 0)]
    [InlineData(FillDirection.Up, 0, -1.5f, 0, 1.5f)]
    [InlineData(FillDirection.Down, 0, 1.5f, 0, -1.5f)]
    [InlineData(FillDirection.Clockwise, 1.5f, 0, -1.5f, 0)]
    [InlineData(FillDirection.CounterClockwise, -1.5f, 0, 1.5f, 0)]
    public void AGaugeIsCutWhereItIsEmpty(FillDirection direction, float fullX, float fullY, float emptyX, float emptyY)
    {
        var sheet = new UiNode("sheet").Spawn().Add<WorldCanvas>().Node;
        // The gauge spans -2 to 2 in the world. Filled to 0.4 from the left it ends at -2 + 4 *
        // 0.4 = -0.4, so -1.5 is full and 1.5 empty. For the round directions 0.4 is 144 degrees,
        // less than half a turn, so opposite sides can differ.
        new UiNode("gauge", sheet) { SizeDelta = new(400, 400) }
            .Add(new Image(Sprite.Solid) { FillDirection = direction, FillAmount = 0.4f });

        using var picture = host.Render(108, 192);
        AssertColor(Color.White, picture, fullX, fullY);
        AssertColor(Color.Black, picture, emptyX, emptyY);
    }

    [Fact]
    public void MasksShapeOnlyWhatAsksForItWithinTheirRange()
    {
        var board = new Node("board").Spawn();
        // The mask spans -1 to 1 and its range names the orders 0 to 2. Outward along x, red shows
        // inside the mask, blue from 1 to 2 where its own square ends, and beyond that the white
        // square of order 0.
        new Node("mask", board).Add(new SpriteMask { Sprite = Pictures.Plain(200, 200), Range = new(Layer.Default, 0, 2) });
        Add(new(0, 0), Red, 1, Masking.InsideOnly, 6);
        Add(new(0, 0), Blue, 2, Masking.OutsideOnly, 4);
        Add(new(0, 0), Color.White, 3, Masking.InsideOnly, 1);
        Add(new(0, 0), Color.White, 0, Masking.OutsideOnly, 8);

        using var picture = host.Render(108, 192);
        AssertColor(Red, picture, 0.5f, 0.5f);
        AssertColor(Blue, picture, 1.5f, 0);
        AssertColor(Color.White, picture, 2.5f, 0);

        void Add(Vector2 place, Color color, int order, Masking masking, float size) => new Node("", board) { LocalPosition = place }
            .Add(new SpriteView { Sprite = Sprite.Solid, Size = new(size), Color = color, Order = order, Masking = masking });
    }

    [Fact]
    public void AClipAreaCutsWhatLiesBelowItAndNothingElse()
    {
        var sheet = new UiNode("sheet").Spawn().Add<WorldCanvas>().Node;
        var window = new UiNode("window", sheet) { SizeDelta = new(400, 400) };
        var area = window.Add<ClipArea>();
        // The window spans -2 to 2, the inner area 1 to 3 and the row -2 to 6. Only 1 to 2 lies in
        // both areas, so the row is cut at 0.8 and at 2.5.
        var inner = new UiNode("inner", window) { AnchoredPosition = new(200, 0), SizeDelta = new(200, 200) };
        inner.Add<ClipArea>();
        new UiNode("row", inner) { SizeDelta = new(800, 100) }.Add(new Image(Sprite.Solid) { Color = Red });
        // This image hangs beside the window instead of below it, so it must show at 3.5, past the
        // window's edge.
        new UiNode("after", sheet) { AnchoredPosition = new(0, 500), SizeDelta = new(800, 100) }.Add(new Image(Sprite.Solid));

        using var picture = host.Render(108, 192);
        AssertColor(Color.Black, picture, 0.8f, 0);
        AssertColor(Red, picture, 1.5f, 0);
        AssertColor(Color.Black, picture, 2.5f, 0);
        AssertColor(Color.White, picture, 3.5f, 5);
        Assert.True(area.Shows(new(1.9f, 0)));
        Assert.False(area.Shows(new(2.1f, 0)));
    }

    [Fact]
    public void AGroupFadesWithAllThatLiesBelowIt()
    {
        var popup = new Node("popup").Spawn();
        popup.Add(new GroupAlpha { Alpha = 0.5f });
        var part = new Node("part", popup) { LocalPosition = new(0, 2) };
        part.Add(new SpriteView { Sprite = Sprite.Solid, Size = new(2) });
        // Alphas multiply down the tree, and a group also fades the sprite on its own node: 0.5 *
        // 0.4 = 0.2. White on black makes the red channel equal to that alpha.
        part.Add(new GroupAlpha { Alpha = 0.4f });
        new Node("other part", popup).Add(new SpriteView { Sprite = Sprite.Solid, Size = new(2, 1) });
        Show(new(0, -2), new SpriteView { Sprite = Sprite.Solid, Size = new(2) });

        using var picture = host.Render(108, 192);
        Assert.Equal(0.2f, At(picture, 0, 2).R, 0.01f);
        Assert.Equal(0.5f, At(picture, 0, 0).R, 0.01f);
        AssertColor(Color.White, picture, 0, -2);
    }

    [Fact]
    public void GreyBlurredAndMissingSpritesAreDrawnAsAsked()
    {
        Show(new(0, 5), new SpriteView { Sprite = redAndBlue, Saturation = 0 });
        // The centre is the seam between the halves, so red and blue are both found there only if
        // the blur mixes them.
        Show(new(0, 0), new SpriteView { Sprite = redAndBlue, Blur = 50 });
        Show(new(0, -5), new SpriteView());

        using var picture = host.Render(108, 192);
        var grey = At(picture, -1, 5);
        Assert.True(grey.R > 0.1f && grey.R == grey.G && grey.G == grey.B, grey.ToString());
        var smeared = At(picture, 0, 0);
        Assert.True(smeared.R > 0.2f && smeared.B > 0.2f, smeared.ToString());
        AssertColor(Color.Black, picture, 0, -5);
    }

    [Fact]
    public void PixelsUnderAPointCanBeReadWhateverTheirPlacement()
    {
        // Mirroring puts red at the right, and the quarter turn carries it to the top. At half
        // scale the sprite covers x from 1.5 to 2.5 and y from 0 to 2, so (2, 1.9) is red, (2,
        // 0.1) blue and (3, 1) outside.
        var view = new SpriteView { Sprite = redAndBlue, FlipX = true };
        var node = Show(new(2, 1), view);
        node.LocalRotation = 90;
        node.LocalScale = new(0.5f);
        Assert.Equal(Red, view.ColorAt(new(2, 1.9f)));
        Assert.Equal(Blue, view.ColorAt(new(2, 0.1f)));
        Assert.Equal(Color.Clear, view.ColorAt(new(3, 1)));

    }

    [Fact]
    public void FilesAreReadWholeOrNotAtAll()
    {
        foreach (var file in new[] { redAndBlue.Texture.ToPng(), redAndBlue.Texture.ToJpeg() })
        {
            // The last pixel is read, which needs the whole file; the tolerance allows for the
            // loss in a JPEG. Three quarters of a file must give null, not a picture that is
            // partly filled.
            Assert.Equal(1, Texture.Decode(file)!.ColorAt(399, 199).B, 0.02f);
            Assert.Null(Texture.Decode(file.AsSpan(0, file.Length * 3 / 4)));
        }

        Assert.Null(Texture.Decode([1, 2, 3]));
    }

    [Fact]
    public void DrawablesHearWhenTheyComeIntoViewAndLeaveIt()
    {
        var view = new SpriteView { Sprite = redAndBlue };
        // At x = 30 the sprite is far beyond the view's edge at 5.4, so the first frame reports
        // nothing. Moving it in, hiding, showing and destroying it must then each report exactly
        // one change.
        var node = Show(new(30, 0), view);
        var heard = new List<bool>();
        view.ViewChanged += heard.Add;
        host.Step();
        Assert.Empty(heard);
        node.LocalPosition = Vector2.Zero;
        host.Step();
        node.Active = false;
        host.Step(2);
        node.Active = true;
        host.Step();
        node.Destroy();
        host.Step();
        Assert.Equal([true, false, true, false], heard);
    }

    [Fact]
    public void WhatCannotBeDrawnLeavesTheRestOfThePictureWhole()
    {
        Show(Vector2.Zero, new Broken());
        // An Image on a plain node, without a UiNode or a canvas, is another thing that must not
        // spoil the rest.
        Show(Vector2.Zero, new Image(Sprite.Solid));
        Show(Vector2.Zero, new SpriteView { Sprite = Sprite.Solid, Size = new(4) });

        using var picture = host.Render(108, 192);
        // This place lies outside the clip of 1 by 1 that Broken leaves behind when it throws. It
        // is white only if that clip no longer holds for the sprite drawn afterwards.
        AssertColor(Color.White, picture, 1.5f, 1.5f);
    }

    [Fact]
    public void DevelopersSeeFiguresForAsLongAsTheyAskFor()
    {
        var lines = host.Runtime.Renderer.DebugLines;
        // Added while lines are not shown, this loop must be dropped. Its corner at (0, 1) would
        // otherwise colour the place that is expected to be black below.
        lines.AddLoop([new(1, 0), new(0, 1), new(-1, 0), new(0, -1)], Red, seconds: 1);
        lines.AreShown = true;
        lines.AddLoop([new(4, 0), new(0, 4), new(-4, 0), new(0, -4)], Red, seconds: 1);
        lines.AddLoop([new(-5, -8), new(5, -8), new(0, -6)], Blue, seconds: 1);
        // The quarter turn makes the rectangle 2 wide and 4 high, with edges at x = 1 and y = 2.
        // Unturned, its upper edge would also run through (0, 1).
        lines.Add(Rectangle.Around(Vector2.Zero, new(4, 2)), Matrix3x2.CreateRotation(MathF.PI / 2), Blue, seconds: 1);

        using (var picture = host.Render(108, 192))
        {
            AssertSeen(Red, picture, (2, 2), (-2, 2), (-2, -2), (2, -2));
            AssertSeen(Blue, picture, (0, -8), (2.5f, -7), (-2.5f, -7), (1, 1.5f), (-1, -1.5f), (0, 2), (0, -2));
            AssertColor(Color.Black, picture, 0, 1);
        }

        host.StepSeconds(1.1);
        // The second given to the lines is over by now. One picture is drawn and dropped, and the
        // next one must be free of them.
        host.Render(108, 192).Dispose();
        using var later = host.Render(108, 192);
        AssertColor(Color.Black, later, 0, -8);

        static void AssertSeen(Color color, RasterTarget picture, params (float X, float Y)[] places) => Assert.All(places, place =>
        {
            var seen = At(picture, place.X, place.Y);
            // Thin lines may be paler than their colour, so 0.3 of the wanted channel is enough.
            // Green is not counted, so only red and blue lines can be checked this way.
            Assert.True(seen.R * color.R + seen.B * color.B > 0.3f, $"at {place}: {seen}");
        });
    }

    private static Node Show(Vector2 place, Component component)
    {
        // The node is spawned first, so the component joins one that is already live.
        var node = new Node("shown") { LocalPosition = place }.Spawn();
        node.Add(component);
        return node;
    }

    /// <summary>
    /// The world's origin is pixel (54, 96), and y is turned round because rows count downwards:
    /// (-1, 5) becomes pixel (44, 46).
    /// </summary>
    private static Color At(RasterTarget picture, float x, float y) => picture[(int)(54 + x * 10), (int)(96 - y * 10)];

    private static void AssertColor(Color expected, RasterTarget picture, float x, float y)
    {
        var actual = At(picture, x, y);
        // Only red, green and blue are compared, as a distance in space; alpha does not count.
        Assert.True(Vector3.Distance(new(expected.R, expected.G, expected.B), new(actual.R, actual.G, actual.B)) < 0.02f, $"at ({x}, {y}): expected {expected}, got {actual}");
    }

    private sealed class Broken : Drawable
    {
        public override Rectangle Bounds => new(0, 0, 1, 1);

        public override void Draw(Painter painter)
        {
            // The clip is pushed and never popped before the exception, so the renderer has to
            // restore the painter's state itself.
            painter.PushClip(Bounds, Node.ToWorld);
            throw new InvalidOperationException("expected by this test");
        }
    }
}
