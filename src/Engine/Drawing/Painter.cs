using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Draws one frame. Sprites that follow each other from one texture go to Skia together; whoever needs more than
/// sprites asks for the bare canvas.
/// </summary>
public sealed class Painter : IDisposable
{
    private const float Tolerance = 1e-4f;

    private readonly SpriteBatch batch = new();
    private readonly SKPaint plain = new();
    private SKCanvas canvas = null!;
    private SKSamplingOptions sampling = new(SKFilterMode.Linear);
    private Texture? texture;
    private SKMatrix frame = SKMatrix.Identity;

    /// <summary>From the world to the pixels of the picture, y downwards.</summary>
    public Matrix3x2 ToPixels { get; internal set; }

    internal void Begin(SKCanvas target)
    {
        canvas = target;
        canvas.ResetMatrix();
    }

    internal void End() => Flush();

    /// <summary>
    /// Draws a sprite in its own size: one unit of <paramref name="toWorld"/> is one of <see cref="Sprite.Size"/>, the
    /// origin is the pivot.
    /// </summary>
    public void Draw(Sprite sprite, in Matrix3x2 toWorld, Color tint)
    {
        if (tint.A <= 0)
        {
            return;
        }

        var placement = sprite.FromPixels * toWorld * ToPixels;
        var tolerance = Tolerance * (MathF.Abs(placement.M11) + MathF.Abs(placement.M12));
        if (MathF.Abs(placement.M11 - placement.M22) <= tolerance && MathF.Abs(placement.M12 + placement.M21) <= tolerance)
        {
            Prepare(sprite.Texture, SKMatrix.Identity);
            batch.Add(sprite.Source, new(placement.M11, placement.M12, placement.M31, placement.M32), tint.ToSkia());
        }
        else
        {
            Prepare(sprite.Texture, placement.ToSkia());
            batch.Add(sprite.Source, SKRotationScaleMatrix.Identity, tint.ToSkia());
        }
    }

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

    private void Prepare(Texture nextTexture, in SKMatrix nextFrame)
    {
        if (batch.Count > 0 && (texture != nextTexture || frame != nextFrame || batch.Count == SpriteBatch.Capacity))
        {
            Flush();
        }

        texture = nextTexture;
        frame = nextFrame;
    }

    private void Flush()
    {
        if (batch.Count > 0)
        {
            canvas.SetMatrix(frame);
            batch.Draw(canvas, texture!.Image, sampling, plain);
        }
    }

    public void Dispose() => plain.Dispose();
}
