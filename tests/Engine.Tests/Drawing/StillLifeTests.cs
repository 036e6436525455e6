/*
 * Renders the same scene in two worlds, one of which marks its motionless views as still, and
 * compares the pictures pixel by pixel over sixty frames. Both worlds use the same random seed and
 * get the same frame numbers, so that mark is the only difference between them. The changes in
 * Step are spread over the frames to strike still views, their order and the camera in turn.
 */
using SkiaSharp;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;

namespace Vostrel.Engine.Tests.Drawing;

/// <summary>A crowded world in which some things move, change and come before others, seen by a camera that now and then moves on.</summary>
public class StillLifeTests
{
    private const int Width = 108;
    private const int Height = 192;
    private const float Rounding = 0.02f;

    /// <summary>Pixels that lie half under the corner of a turned sprite may fall to either side.</summary>
    private const int OnHardEdges = 4;

    [Fact]
    public void NobodySeesThatStillThingsAreNotDrawnAnew()
    {
        using var usual = new World(isStill: false);
        using var still = new World(isStill: true);
        for (var frame = 0; frame < 60; frame++)
        {
            usual.Step(frame);
            still.Step(frame);
            Assert.InRange(CountDifferences(usual.Target, still.Target), 0, OnHardEdges);
        }
    }

    private static int CountDifferences(RasterTarget one, RasterTarget other)
    {
        var count = 0;
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var (color, otherColor) = (one[x, y], other[x, y]);
                // The three channel differences are summed and alpha is left out: 0.006 in each
                // gives 0.018 and passes, 0.01 in each gives 0.03 and counts.
                var distance = MathF.Abs(color.R - otherColor.R) + MathF.Abs(color.G - otherColor.G) + MathF.Abs(color.B - otherColor.B);
                count += distance > Rounding ? 1 : 0;
            }
        }

        return count;
    }

    private sealed class World : IDisposable
    {
        private readonly HeadlessHost host = new();
        private readonly List<SpriteView> things = [];
        private readonly List<SpriteView> people = [];
        private readonly Camera camera;

        public World(bool isStill)
        {
            host.Runtime.Screen.Resize(Width, Height);
            // Target exists already, since property initializers run before the constructor's
            // body.
            host.Runtime.Renderer.Target = Target;
            host.Runtime.Renderer.Background = new(0.2f, 0.5f, 0.3f);
            camera = new Node("camera").Spawn().Add<Camera>();
            var random = new Random(5);
            for (var i = 0; i < 60; i++)
            {
                // Items 0, 12, 24, 36 and 48 are people, which leaves 55 things. People move in
                // each frame and so are never marked still.
                var isPerson = i % 12 == 0;
                // Next gives no negative number, so its top bit is clear. Setting it makes alpha
                // at least 128, and no view is too faint to show a difference.
                var color = new SKColor((uint)random.Next() | 0x80000000);
                var view = new SpriteView { Sprite = Pictures.Halves(color, SKColors.White, 300, 200), Order = i, IsStill = isStill && !isPerson };
                new Node { Position = new(random.Next(-5, 5), random.Next(-9, 9)), LocalRotation = random.Next(90) }.Spawn().Add(view);
                (isPerson ? people : things).Add(view);
            }
        }

        public RasterTarget Target { get; } = new(Width, Height);

        public void Step(int frame)
        {
            // The two worlds step in turn, so each enters its own runtime before it touches its
            // nodes.
            host.Runtime.Enter();
            people.ForEach(person => person.Node.Position += new Vector2(0.07f, 0.03f));
            if (frame % 10 == 5)
            {
                // Frame 5 tints thing 5, disables thing 2 and takes the sprite from thing 1. Frame
                // 55 needs the remainder, as there are 55 things, and tints thing 0.
                things[frame % things.Count].Color = new(1, 0.5f, 0.5f);
                things[frame / 2].Enabled = false;
                things[frame / 3].Sprite = null;
                // Rising from 0 to 9 carries this person past the things of orders 1 to 8, until
                // the reset three frames later.
                people[0].Order += 9;
            }

            if (frame % 10 == 8)
            {
                people[0].Order = 0;
            }

            // Frames 31 to 35 move the camera by 1 in all and widen its half height by 0.5.
            if (frame is > 30 and < 36)
            {
                camera.Node.Position += new Vector2(0.2f, 0);
                camera.HalfHeight += 0.1f;
            }

            host.Step();
        }

        public void Dispose() => Target.Dispose();
    }
}
