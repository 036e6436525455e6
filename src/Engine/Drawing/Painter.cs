using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Draws one frame. Sprites that follow each other from one texture go to Skia together; whoever needs more than
/// sprites asks for the bare canvas.
/// </summary>
public sealed class Painter
{
    /// <summary>
    /// Sprites that are shown small are read from a smaller copy of their texture. Blending two such copies would hardly
    /// look better, but takes three times as long without a graphics chip.
    /// </summary>
    public static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private const float Tolerance = 1e-4f;

    /// <summary>Skia leaves out the rest of a batch once a sprite in it is smaller.</summary>
    private const float SmallestScale = 1e-4f;

    private static readonly SKMatrix Mirror = SKMatrix.CreateScale(-1, 1);

    private readonly SpriteBatch batch = new();
    private readonly Effects effects = new();
    private readonly BlurredSprites blurredSprites = new();
    private readonly SKPaint plainPaint = new() { IsAntialias = true };
    private SKCanvas canvas = null!;
    private Texture? texture;
    private SKPaint paint = null!;
    private SKMatrix frame = SKMatrix.Identity;
    private SKRect region;

    /// <summary>From the world to the pixels of the picture, y downwards.</summary>
    public Matrix3x2 ToPixels { get; internal set; }

    /// <summary>
    /// How much is seen of what is being drawn, because it fades with its group. Sprites heed it by themselves; who draws
    /// on the bare canvas applies it.
    /// </summary>
    public float Opacity { get; internal set; } = 1;

    /// <summary>How many areas, shapes and layers wait for their <see cref="Pop"/>.</summary>
    internal int Depth { get; private set; }

    /// <summary>Only these pixels are drawn until <see cref="End"/>.</summary>
    internal void Begin(SKCanvas target, SKRectI pixels)
    {
        canvas = target;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(pixels);
        region = pixels;
    }

    internal void End()
    {
        Flush();
        canvas.Restore();
    }

    /// <summary>
    /// Draws a sprite in its own size: one unit of <paramref name="toWorld"/> is one of <see cref="Sprite.Size"/>, the
    /// origin is the pivot.
    /// </summary>
    public void Draw(Sprite sprite, in Matrix3x2 toWorld, Color tint, float saturation = 1) =>
        Place(sprite, sprite.FromPixels * toWorld, tint, saturation);

    /// <summary>
    /// Fills an area with a sprite. Its borders, if it has any, keep the width that <paramref name="unitScale"/> gives to
    /// a unit of the sprite.
    /// </summary>
    public void Draw(Sprite sprite, Rectangle area, float unitScale, in Matrix3x2 toWorld, Color tint, float saturation = 1)
    {
        if (sprite == Sprite.Solid && saturation == 1)
        {
            Fill(area, toWorld, tint);
            return;
        }

        if (sprite.HasBorder && Vector2.DistanceSquared(area.Size, sprite.Size * unitScale) > Tolerance * unitScale * unitScale)
        {
            DrawSliced(sprite, area, unitScale, toWorld, tint, saturation);
            return;
        }

        var scale = area.Size / sprite.Size;
        var origin = area.Min + area.Size * sprite.Pivot;
        Place(sprite, sprite.FromPixels * new Matrix3x2(scale.X, 0, 0, scale.Y, origin.X, origin.Y) * toWorld, tint, saturation);
    }

    /// <summary>The same with each point smeared by so many units of the sprite.</summary>
    public void DrawBlurred(
        Sprite sprite, float blur, Rectangle area, float unitScale, in Matrix3x2 toWorld, Color tint, float saturation = 1)
    {
        var weakest = BlurredSprites.Weakest(sprite);
        if (blur < weakest)
        {
            Draw(sprite, area, unitScale, toWorld, tint, saturation);
            tint = tint.WithAlpha(tint.A * blur / weakest);
        }

        Draw(blurredSprites.Find(sprite, Math.Max(blur, weakest)), area, unitScale, toWorld, tint, saturation);
    }

    /// <summary>The shape of a sprite as soft light, which reaches so many of its units beyond it.</summary>
    internal void DrawHalo(Sprite sprite, float width, Rectangle area, float unitScale, in Matrix3x2 toWorld, Color color) =>
        Draw(blurredSprites.Find(sprite, width, asLight: true), area, unitScale, toWorld, color);

    /// <summary>
    /// The bare canvas, its origin and units those of <paramref name="toWorld"/>, but with y growing downwards, as texts
    /// and paths have it. It is good until the next call of the painter; what is saved must be restored.
    /// </summary>
    public SKCanvas UseCanvas(in Matrix3x2 toWorld)
    {
        Flush();
        canvas.SetMatrix((Matrix3x2.CreateScale(1, -1) * toWorld * ToPixels).ToSkia());
        return canvas;
    }

    /// <summary>Cuts off what is drawn outside of an area until <see cref="Pop"/>.</summary>
    public void PushClip(Rectangle area, in Matrix3x2 toWorld)
    {
        Save();
        UseCanvas(toWorld).ClipRect(new SKRect(area.Min.X, -area.Max.Y, area.Max.X, -area.Min.Y), antialias: true);
    }

    /// <summary>The same for any shape, with y growing downwards.</summary>
    public void PushClip(SKPath shape, in Matrix3x2 toWorld)
    {
        Save();
        UseCanvas(toWorld).ClipPath(shape, antialias: true);
    }

    /// <summary>What is drawn until <see cref="Pop"/> is put together first and then laid over the rest by that paint.</summary>
    internal void PushLayer(SKPaint? layerPaint)
    {
        Flush();
        canvas.SaveLayer(layerPaint);
        Depth++;
    }

    public void Pop()
    {
        Flush();
        canvas.Restore();
        Depth--;
    }

    private void Save()
    {
        Flush();
        canvas.Save();
        Depth++;
    }

    /// <summary>Many times faster than stretching a picture of one colour, where no graphics chip helps.</summary>
    private void Fill(Rectangle area, in Matrix3x2 toWorld, Color color)
    {
        plainPaint.Color = color.WithAlpha(color.A * Opacity).ToSkia();
        if (plainPaint.Color.Alpha > 0)
        {
            UseCanvas(toWorld).DrawRect(area.Min.X, -area.Max.Y, area.Width, area.Height, plainPaint);
        }
    }

    private void Place(Sprite sprite, in Matrix3x2 pixelsToWorld, Color tint, float saturation)
    {
        tint = tint.WithAlpha(tint.A * Opacity);
        if (tint.A <= 0)
        {
            return;
        }

        var placement = pixelsToWorld * ToPixels;
        var scale = MathF.Abs(placement.M11) + MathF.Abs(placement.M12);
        if (scale < SmallestScale)
        {
            return;
        }

        var tolerance = Tolerance * scale;
        if (MathF.Abs(placement.M11 - placement.M22) <= tolerance && MathF.Abs(placement.M12 + placement.M21) <= tolerance)
        {
            Prepare(sprite.Texture, effects.For(saturation), SKMatrix.Identity);
            Add(new(placement.M11, placement.M12, placement.M31, placement.M32));
        }
        else if (MathF.Abs(placement.M11 + placement.M22) <= tolerance && MathF.Abs(placement.M12 - placement.M21) <= tolerance)
        {
            Prepare(sprite.Texture, effects.For(saturation), Mirror);
            Add(new(-placement.M11, placement.M12, -placement.M31, placement.M32));
        }
        else
        {
            Prepare(sprite.Texture, effects.For(saturation), placement.ToSkia());
            Add(SKRotationScaleMatrix.Identity);
        }

        void Add(SKRotationScaleMatrix inFrame)
        {
            if (Touches(placement, sprite.Pixels.Size))
            {
                batch.Add(sprite.Source, inFrame, tint.ToSkia());
            }
            else
            {
                batch.PassOver();
            }
        }
    }

    private bool Touches(in Matrix3x2 placement, Vector2 size)
    {
        var middle = Vector2.Transform(size / 2, placement);
        var reach = new Vector2(
            MathF.Abs(placement.M11) * size.X + MathF.Abs(placement.M21) * size.Y,
            MathF.Abs(placement.M12) * size.X + MathF.Abs(placement.M22) * size.Y) / 2 + Vector2.One;
        return middle.X + reach.X > region.Left && middle.X - reach.X < region.Right
            && middle.Y + reach.Y > region.Top && middle.Y - reach.Y < region.Bottom;
    }

    /// <summary>Borders are as wide as in the texture where the canvas has units of the size of its pixels.</summary>
    private void DrawSliced(Sprite sprite, Rectangle area, float unitScale, in Matrix3x2 toWorld, Color tint, float saturation)
    {
        Flush();
        tint = tint.WithAlpha(tint.A * Opacity);
        if (tint.A <= 0)
        {
            return;
        }

        unitScale = Math.Min(unitScale, sprite.LargestBorderScale(area.Size));
        var pixelScale = sprite.Trimmed.Size / sprite.Pixels.Size * unitScale;
        var seenMin = area.Min + sprite.Trimmed.Min * unitScale;
        var seenMax = area.Max - (sprite.Size - sprite.Trimmed.Max) * unitScale;
        var size = (seenMax - seenMin) / pixelScale;
        if (size.X > 0 && size.Y > 0)
        {
            canvas.SetMatrix((new Matrix3x2(pixelScale.X, 0, 0, -pixelScale.Y, seenMin.X, seenMax.Y) * toWorld * ToPixels).ToSkia());
            NineSlice.Draw(canvas, sprite, size, effects.For(tint, saturation));
        }
    }

    private void Prepare(Texture nextTexture, SKPaint nextPaint, in SKMatrix nextFrame)
    {
        if (batch.Length > 0 && (texture != nextTexture || paint != nextPaint || frame != nextFrame || batch.Length == SpriteBatch.Capacity))
        {
            Flush();
        }

        texture = nextTexture;
        paint = nextPaint;
        frame = nextFrame;
    }

    private void Flush()
    {
        if (batch.Count == 0)
        {
            batch.Clear();
            return;
        }

        canvas.SetMatrix(frame);
        if (batch.IsPlainImage && paint == effects.For(saturation: 1))
        {
            batch.DrawPlainImage(canvas, texture!.Image, Sampling);
        }
        else
        {
            batch.Draw(canvas, texture!.Image, Sampling, paint);
        }
    }
}
