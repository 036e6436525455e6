/*
 * Checks that a picture kept up to date by partial drawing equals one drawn from scratch, and that
 * nothing is presented while nothing changes. The constructor spreads 60 overlapping sprites
 * before a camera and makes a CountingTarget the renderer's target. The tests change something and
 * step the host, then either read how often the target was presented or compare its picture with a
 * new one from host.Render. The scene must therefore stay untouched between the last step and that
 * rendering.
 */
using SkiaSharp;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Particles;
using Vostrel.Engine.Text;

namespace Vostrel.Engine.Tests.Drawing;

/// <summary>Only what changes is drawn anew: a crowded picture in which now and then something does, each in its own way.</summary>
public sealed class ChangesTests : IDisposable
{
    private const int Width = 216;
    private const int Height = 384;
    private const float Rounding = 0.02f;

    /// <summary>Pixels that lie half under the corner of a turned sprite may fall to either side.</summary>
    private const int OnHardEdges = 12;

    private readonly HeadlessHost host = new();
    private readonly CountingTarget target = new(Width, Height);
    private readonly Camera camera;
    private readonly List<SpriteView> things = [];

    public ChangesTests()
    {
        host.Runtime.Screen.Resize(Width, Height);
        host.Runtime.Renderer.Target = target;
        host.Runtime.Renderer.Background = new(0.2f, 0.5f, 0.3f);
        camera = new Node("camera").Spawn().Add<Camera>();
        // The fixed seed gives the same crowd in each run, so a failure can be repeated.
        var random = new Random(5);
        for (var i = 0; i < 60; i++)
        {
            // Setting the top bit keeps the alpha at 128 or more of 255. The sprites are thus at
            // least half opaque but often let those below shine through, so a wrong order or a
            // leftover becomes visible.
            var sprite = Pictures.Halves(new SKColor((uint)random.Next() | 0x80000000), SKColors.White, 300, 200);
            var node = new Node { Position = new(random.Next(-5, 5), random.Next(-9, 9)), LocalRotation = random.Next(90) }.Spawn();
            things.Add(node.Add(new SpriteView { Sprite = sprite, Order = i }));
        }
    }

    [Fact]
    public void NothingIsShownWhileNothingChanges()
    {
        // The first twenty frames let the picture settle before the count is taken. After that a
        // single move must cost exactly one more picture, however many frames follow.
        host.Step(20);
        var shown = target.Shown;
        host.Step(20);
        Assert.Equal(shown, target.Shown);

        things[0].Node.Position += new Vector2(1, 0);
        host.Step(20);
        Assert.Equal(shown + 1, target.Shown);
    }

    [Fact]
    public void ManyStepsWhileLoadingAreNoReasonForMorePictures()
    {
        host.Runtime.TargetFrameRate = 1000;
        // The 500 steps of a millisecond make half a second with a change in each. At 60 pictures
        // a second about 30 may be shown, not 500.
        for (var i = 0; i < 500; i++)
        {
            things[0].Node.Position += new Vector2(0.001f, 0);
            host.Step(frameSeconds: 0.001);
        }

        Assert.InRange(target.Shown, 25, 31);
    }

    [Fact]
    public void EachChangeIsSeenAtOnceAndLeavesNoTrace()
    {
        var sheet = new UiNode("sheet");
        sheet.Add<ScreenCanvas>();
        sheet.Spawn();
        var window = new UiNode("window", sheet) { Size = new(500, 400), AnchoredPosition = new(-200, 300) };
        window.Add<ClipArea>();
        var gauge = new UiNode("gauge", window) { Size = new(700, 300) }.Add(new Image(Pictures.Plain()) { Color = new(1, 0, 0) });
        var fading = new UiNode("fading", sheet) { Size = new(600, 600), AnchoredPosition = new(100, -300) };
        var group = fading.Add<GroupAlpha>();
        var label = new UiNode("text", fading) { Size = new(600, 200) }.Add(new Label { Text = "12", Style = new TextStyle { Size = 150 } });
        var mask = new Node("mask").Spawn().Add(new SpriteMask { Sprite = Pictures.Plain(300, 300) });
        things[50].Masking = Masking.InsideOnly;
        // The sparks stay silent until their turn in the list of changes, so they cannot disturb
        // the comparisons before it.
        var sparks = new Node("sparks").Spawn().Add(new ParticleSystem { Sprites = [Pictures.Plain()], Burst = new(0, 20), PlaysWhenActivated = false });

        // The changes pile up in one scene, so their order matters: blur and group alpha are set
        // and later taken back, and a destroyed sprite must not be used again further down. The
        // number in the failure message is the index in this list, from 0.
        Action[] changes =
        [
            () => things[7].Color = new(1, 0.5f, 0.5f),
            () => things[7].Enabled = false,
            () => things[8].Sprite = null,
            () => things[9].Node.LocalRotation += 30,
            () => things[3].Order = 40,
            () => things[40].Order = 2,
            () => things[11].Node.Destroy(),
            () => things[12].Blur = 9,
            () => things[12].Blur = 0,
            () => mask.Node.Position = things[50].Node.Position,
            () => window.Size = new(300, 500),
            () => gauge.FillAmount = 0.4f,
            () => gauge.Node.LocalPosition += new Vector2(90, 20),
            () => group.Alpha = 0.5f,
            () => group.Alpha = 0,
            () => group.Alpha = 1,
            () => label.Text = "345",
            () => label.Text = "346",
            () => label.PoseOf(1).Offset = new(0, 60),
            () => sparks.Play(),
            () => camera.Node.Position += new Vector2(0.2f, 0),
            () => camera.HalfHeight += 0.5f,
            () => host.Runtime.Renderer.Background = Color.White,
        ];
        for (var i = 0; i < changes.Length; i++)
        {
            changes[i]();
            // The third frame shows whether a change leaves something behind right away, the
            // fortieth whether it does once things have settled.
            for (var frame = 0; frame < 40; frame++)
            {
                host.Step();

                // A text gets sharper when it is drawn for the second time.
                if (frame is 2 or 39)
                {
                    using var anew = host.Render();
                    Assert.True(CountDifferences(target.Picture, anew) <= OnHardEdges, $"After change {i} something is left that should be gone.");
                }
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatNobodySeesComesAndGoesWithoutATrace(bool comes)
    {
        var unseen = things[10];
        unseen.Alpha = 0;
        // The sprite starts in the opposite state, so that the assignment after the loop really is
        // a change, in one case appearing and in the other vanishing.
        unseen.Enabled = !comes;
        for (var frame = 0; frame < 70; frame++)
        {
            things[30].Node.LocalRotation++;
            host.Step();
        }

        unseen.Enabled = comes;
        host.Step();
        // Moving another sprite after the switch has part of the picture drawn once more, now with
        // the invisible sprite newly come or gone.
        things[40].Node.Position = things[30].Node.Position;
        host.Step();
        using var anew = host.Render();
        Assert.InRange(CountDifferences(target.Picture, anew), 0, OnHardEdges);
    }

    [Fact]
    public void ATextThatComesToRestGetsSharpWhateverMovesElsewhere()
    {
        var sheet = new UiNode("sheet");
        sheet.Add<ScreenCanvas>();
        sheet.Spawn();
        var text = new UiNode("text", sheet) { Size = new(900, 200), AnchoredPosition = new(0, 600) };
        text.Add(new Label { Text = "Sharp", Style = new TextStyle { Size = 150 } });
        var other = new UiNode("other", sheet) { Size = new(100, 100), AnchoredPosition = new(0, -600) };
        other.Add(new Image(Pictures.Plain()));
        for (var frame = 0; frame < 20; frame++)
        {
            // The scale grows from 0.9 to 0.9 + 0.005 * 19 = 0.995, so the text has a new size in
            // every frame of the loop. The five quiet frames afterwards are its time to become
            // sharp.
            text.LocalScale = new(0.9f + 0.005f * frame);
            other.AnchoredPosition += Vector2.UnitX;
            host.Step();
        }

        host.Step(5);
        using var anew = host.Render();
        Assert.InRange(CountDifferences(target.Picture, anew), 0, OnHardEdges);
    }

    /// <summary>
    /// xUnit calls this after each test, and the target passes it on to the picture it owns.
    /// </summary>
    public void Dispose() => target.Dispose();

    private static int CountDifferences(RasterTarget one, RasterTarget other)
    {
        var count = 0;
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var (color, otherColor) = (one[x, y], other[x, y]);
                // The differences of the three channels are added up and alpha is left out. For
                // example, 0.01, 0.005 and 0 make 0.015, which still counts as equal, while 0.01
                // in each channel makes 0.03 and counts as a difference.
                var distance = MathF.Abs(color.R - otherColor.R) + MathF.Abs(color.G - otherColor.G) + MathF.Abs(color.B - otherColor.B);
                count += distance > Rounding ? 1 : 0;
            }
        }

        return count;
    }

    /// <summary>
    /// Hands all drawing to a RasterTarget that it owns and turns Present into a counter, so a test
    /// can tell pictures shown from frames stepped and still read the pixels.
    /// </summary>
    private sealed class CountingTarget(int width, int height) : RenderTarget
    {
        public RasterTarget Picture { get; } = new(width, height);

        public int Shown { get; private set; }

        public override int Width => Picture.Width;

        public override int Height => Picture.Height;

        public override SKCanvas Canvas => Picture.Canvas;

        public override SKSurface MakeSurface() => Picture.MakeSurface();

        public override void Present() => Shown++;

        public override void Dispose() => Picture.Dispose();
    }
}
