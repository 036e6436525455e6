/*
 * Draws the sprites of a DrawingSwarm with one DrawAtlas call for each texture, as the yardstick
 * for the engine. The constructor groups the views into sheets, whose source rectangles stay
 * fixed. Draw reads position, turn, scale and colour from the live nodes each time, so the swarm
 * must be spawned and updated first.
 */
using System.Numerics;
using SkiaSharp;
using Vostrel.Engine.Drawing;

namespace Pelorin.Benchmarks;

/// <summary>The same sprites at the same places straight through Skia, one call for each sheet.</summary>
internal sealed class DrawingBareLoop
{
    private readonly RenderTarget target;
    private readonly List<Sheet> sheets;
    private readonly SKPaint paint = new();

    public DrawingBareLoop(DrawingSwarm swarm, RenderTarget target)
    {
        this.target = target;
        sheets = swarm.Views.GroupBy(view => view.Sprite!.Texture).Select(group => new Sheet(group.Key.Image, [.. group])).ToList();
    }

    public void Draw()
    {
        // Pixels in a world unit: the camera shows twice its half height, so a half height of 5 on
        // a target 1,000 pixels high would give 100.
        var scale = target.Height / (2 * Camera.DefaultHalfHeight);
        var middle = new Vector2(target.Width, target.Height) / 2;
        target.Canvas.Clear(SKColors.Black);
        foreach (var sheet in sheets)
        {
            for (var i = 0; i < sheet.Views.Length; i++)
            {
                var view = sheet.Views[i];
                var node = view.Node;
                var sprite = view.Sprite!;
                var place = middle + node.LocalPosition * new Vector2(scale, -scale);
                // The trimmed width over the pixel width allows for sheets stored at another
                // resolution than the sprite's own size. The matrix has one scale for both axes,
                // taken from X. The angle is negated because Y is flipped, and the anchor in the
                // middle makes the sprite turn about its centre.
                sheet.Placements[i] = SKRotationScaleMatrix.CreateDegrees(
                    node.LocalScale.X * scale / Sprite.UnitsPerWorldUnit * sprite.Trimmed.Width / sprite.Pixels.Width,
                    -node.LocalRotation,
                    place.X,
                    place.Y,
                    sprite.Pixels.Width / 2,
                    sprite.Pixels.Height / 2);
                var color = view.Color;
                sheet.Tints[i] = new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
            }

            target.Canvas.DrawAtlas(sheet.Image, sheet.Sources, sheet.Placements, sheet.Tints, SKBlendMode.Modulate, Painter.Sampling, paint);
        }

        target.Present();
    }

    private sealed class Sheet(SKImage image, SpriteView[] views)
    {
        public SKImage Image => image;

        public SpriteView[] Views => views;

        public SKRect[] Sources { get; } =
            [.. views.Select(view => view.Sprite!.Pixels).Select(pixels => new SKRect(pixels.Min.X, pixels.Min.Y, pixels.Max.X, pixels.Max.Y))];

        /// <summary>
        /// Allocated once and overwritten in each Draw, so that the loop makes no arrays while it
        /// is timed.
        /// </summary>
        public SKRotationScaleMatrix[] Placements { get; } = new SKRotationScaleMatrix[views.Length];

        public SKColor[] Tints { get; } = new SKColor[views.Length];
    }
}
