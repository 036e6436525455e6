/*
 * Rebuilds a frame from the renderer's items and puts it on the Skia canvas directly, as a
 * yardstick for the engine's drawing. Collect walks the items in the renderer's order, and Add
 * turns each visible sprite into a source rectangle, a placement and a tint in the latest run.
 * Draw replays the stored runs and presents the target, so it shows whatever the last Collect
 * found.
 */
using System.Numerics;
using SkiaSharp;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Particles;

namespace Pelorin.Benchmarks;

/// <summary>Draws what a level shows straight through Skia: one call for all that follow each other from one texture.</summary>
internal sealed class BareLevelLoop(Runtime runtime, RenderTarget target)
{
    private readonly List<Run> runs = [];
    private readonly SKPaint paint = new();

    public int Count { get; private set; }

    /// <summary>Notes the sprites of this frame. Particles are taken where they are born, as large as they get.</summary>
    public void Collect()
    {
        runs.Clear();
        Count = 0;
        foreach (var item in runtime.Renderer.Items)
        {
            if (!item.Drawable.IsInView || runtime.Renderer.ViewOf(item) is not { } view)
            {
                continue;
            }

            var scale = target.Height / view.Area.Height;
            // The view's upper left corner goes to pixel (0, 0), and Y is flipped because it grows
            // downwards on the canvas. For an area from (-5, -10) to (5, 10) and a target 1,000
            // pixels high, the scale is 50 and world point (0, 0) lands on (250, 500).
            var toPixels = Matrix3x2.CreateTranslation(-view.Area.Min.X, -view.Area.Max.Y) * Matrix3x2.CreateScale(scale, -scale);
            if (item.Drawable is Picture { Sprite: { } sprite, Color.A: > 0 } picture)
            {
                Add(sprite, picture.Bounds, toPixels, picture.Color);
            }
            else if (item.Drawable is ParticleSystem swarm)
            {
                for (var i = 0; i < swarm.ParticleCount; i++)
                {
                    var size = new Vector2(swarm.Size.From);
                    Add(swarm.Sprites[i % swarm.Sprites.Count]!, new(swarm.Bounds.Center - size / 2, size), toPixels, Color.White);
                }
            }
        }
    }

    public void Draw()
    {
        target.Canvas.ResetMatrix();
        target.Canvas.Clear(SKColors.Black);
        foreach (var (image, sources, placements, tints) in runs)
        {
            if (sources.Count == 1)
            {
                var (source, place) = (sources[0], placements[0]);
                var area = SKRect.Create(place.TX, place.TY, source.Width * place.SCos, source.Height * place.SCos);
                target.Canvas.DrawImage(image, source, area, Painter.Sampling, paint);
            }
            else
            {
                target.Canvas.DrawAtlas(image, [.. sources], [.. placements], [.. tints], SKBlendMode.Modulate, Painter.Sampling, paint);
            }
        }

        target.Present();
    }

    private void Add(Sprite sprite, Rectangle place, Matrix3x2 toPixels, Color color)
    {
        // Only the last run is compared, which keeps the drawing order: images A, A, B, A make
        // three runs, not two.
        if (runs.Count == 0 || runs[^1].Image != sprite.Texture.Image)
        {
            runs.Add(new(sprite.Texture.Image, [], [], []));
        }

        Count++;
        var corner = Vector2.Transform(new Vector2(place.Min.X, place.Max.Y), toPixels);
        // The place covers the untrimmed sprite, so only the trimmed share of its height counts:
        // height 2 with size 100 and trimmed height 80 gives 1.6. Math.Max keeps that share from
        // exceeding 1.
        var seenHeight = place.Height * sprite.Trimmed.Height / Math.Max(sprite.Size.Y, sprite.Trimmed.Height);
        var scale = seenHeight * MathF.Abs(toPixels.M22) / sprite.Pixels.Height;
        var pixels = sprite.Pixels;
        runs[^1].Sources.Add(new(pixels.Min.X, pixels.Min.Y, pixels.Max.X, pixels.Max.Y));
        runs[^1].Placements.Add(new(scale, 0, corner.X, corner.Y));
        runs[^1].Tints.Add(new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255)));
    }

    private sealed record Run(SKImage Image, List<SKRect> Sources, List<SKRotationScaleMatrix> Placements, List<SKColor> Tints);
}
