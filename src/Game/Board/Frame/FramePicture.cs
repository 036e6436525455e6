/*
 * Draws a level's frame into sprites with Skia. The constructor turns runs of cells into
 * rectangles and these into two paths: the hollow around the cells and the wider frame around
 * that. DrawAll, DrawFrameOnly and DrawGlow each pass their own layers to Draw, which sets up a
 * canvas covering the shared area, so the results lie exactly over each other when placed at
 * Center. Lengths are in units of 1/98 of a world unit, with y pointing down.
 */
using SkiaSharp;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// Draws the frame of a board around its cells, once for each level: one picture is shown faster than the many pieces
/// that would be needed for every possible shape.
/// </summary>
internal sealed class FramePicture
{
    private const float UnitsPerWorldUnit = 98;
    private const float PixelsPerUnit = 1.5f;
    /// <summary>
    /// Half the usual resolution, enough for the blurred glow.
    /// </summary>
    private const float SoftPixelsPerUnit = 0.75f;

    /// <summary>From a cell's middle to the edge of the hollow that the pieces lie in.</summary>
    private const float HollowRadius = 64;

    private const float FrameWidth = 20;
    private const float EdgeWidth = 8;
    private const float FrameFillet = 60;
    /// <summary>
    /// Room for the shadow: it is moved down by 14 and its blur of 11 spreads about three times as
    /// far, 47 in all.
    /// </summary>
    private const float ShadowReach = 50;
    private const float PawWidth = 40;
    private const float PawDistance = 27;

    private static readonly SKColor Brown = SKColor.Parse("#6B3A1E");

    private readonly SKPoint[] cells;
    private readonly SKRect[] segments;
    private readonly SKPath hollow;
    private readonly SKPath frame;
    private readonly SKRect area;

    /// <param name="columns">The cells of every unbroken run, from the top down.</param>
    public FramePicture(IEnumerable<BubblePosition[]> columns)
    {
        var runs = columns.Select(run => run.Select(PointOf).ToArray()).ToArray();
        cells = [.. runs.SelectMany(run => run)];
        // From first to last cell, which must be top and bottom, then 64 more on each side. A
        // single cell gives a square of 128.
        segments = [.. runs.Select(run => SKRect.Inflate(new(run[0].X, run[0].Y, run[^1].X, run[^1].Y), HollowRadius, HollowRadius))];
        hollow = new Outline(segments, HollowRadius).FillCorners(26).Path;
        // FrameBox compares a segment with all others, so segments must be complete by now.
        var boxes = segments.Select(FrameBox).ToArray();
        // Bridges and fillings close gaps narrower than 120, twice the fillet, between
        // neighbouring boxes and within a column.
        frame = new Outline([.. boxes, .. BridgesBetween(boxes), .. FillingsBetween(boxes)], 0).FillCorners(FrameFillet).CutCorners(74).Path;
        area = SKRect.Inflate(frame.TightBounds, ShadowReach, ShadowReach);
    }

    /// <summary>The point of the world that the middle of the pictures belongs to.</summary>
    public Vector2 Center => new Vector2(area.MidX, -area.MidY) / UnitsPerWorldUnit;

    /// <summary>The frame with the hollow that the pieces lie in.</summary>
    public Sprite DrawAll() => Draw(canvas =>
    {
        DrawShadow(canvas);
        DrawFrame(canvas);
        // Covers the middle of the frame, which was filled as a whole, and the inner half of its
        // gold line. The rim comes last, leaving 4 of the gold's 13 in sight.
        DrawHollow(canvas);
        DrawRim(canvas);
    });

    /// <summary>The frame alone, to be laid over what reaches beyond the cells at the edge.</summary>
    public Sprite DrawFrameOnly() => Draw(canvas =>
    {
        DrawFrame(canvas);
        DrawRim(canvas);
        // DstOut erases what is already drawn, so this must stay last. It opens the hollow for the
        // cells and takes the inner half of the rim along.
        using var cutter = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        canvas.DrawPath(hollow, cutter);
    });

    /// <summary>White light around the frame, to be tinted.</summary>
    public Sprite DrawGlow() => Draw(
        canvas =>
        {
            // A wide, soft stroke first, then a narrow, sharper one that brightens the light near
            // the frame.
            foreach (var (width, blur) in new[] { (44, 11), (20, 4) })
            {
                using var light = Pen(SKColors.White, width);
                light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
                canvas.DrawPath(frame, light);
            }

            // Removes the frame and 4 units beyond it, which is where the brown edge ends, so the
            // light begins just outside. Only the opacity of the pen counts here.
            using var cutter = Pen(SKColors.Black, EdgeWidth);
            (cutter.Style, cutter.BlendMode) = (SKPaintStyle.StrokeAndFill, SKBlendMode.DstOut);
            canvas.DrawPath(frame, cutter);
        },
        SoftPixelsPerUnit);

    private Sprite Draw(Action<SKCanvas> draw, float pixelsPerUnit = PixelsPerUnit)
    {
        // Pixels are cut to whole numbers, while the size in the world comes from the exact area.
        var (width, height) = ((int)(area.Width * pixelsPerUnit), (int)(area.Height * pixelsPerUnit));
        var size = new Vector2(area.Width, area.Height) / UnitsPerWorldUnit * Sprite.UnitsPerWorldUnit;
        return new()
        {
            Name = "frame",
            Texture = new Texture(DrawNow),
            Pixels = new(0, 0, width, height),
            Size = size,
            Trimmed = new(Vector2.Zero, size),
        };

        // Given to the texture as a function. The snapshot stays valid after the surface is
        // disposed.
        SKImage DrawNow()
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));

            // Memory that was written once is faster to draw into than what the system has yet to hand out.
            surface.Canvas.Clear();
            surface.Canvas.Scale(pixelsPerUnit);
            // Points are moved before they are scaled, though the calls stand the other way round:
            // with area.Left at -100, x = 20 becomes 120 and then pixel 180.
            surface.Canvas.Translate(-area.Left, -area.Top);
            draw(surface.Canvas);
            return surface.Snapshot();
        }
    }

    private static SKPoint PointOf(BubblePosition cell)
    {
        var place = cell.ToWorld() * UnitsPerWorldUnit;
        // The world's y points up and the canvas's down; Center turns it back.
        return new(place.X, -place.Y);
    }

    /// <summary>As high as the neighbours that end half a row further, so that the outer edge runs straight.</summary>
    private SKRect FrameBox(SKRect segment)
    {
        // The 2 extra units here and in Pitch absorb rounding, so that exactly half a row or one
        // column still passes.
        const float HalfRow = BubbleHelper.RowPitch * UnitsPerWorldUnit / 2 + 2;
        const float Pitch = BubbleHelper.ColumnPitch * UnitsPerWorldUnit + 2;

        var (top, bottom) = (segment.Top, segment.Bottom);
        foreach (var other in segments)
        {
            if (Math.Abs(other.MidX - segment.MidX) > Pitch)
            {
                continue;
            }

            // A neighbour that starts half a row higher lends its top; one a whole row higher is
            // too far. The segment itself differs by 0 and is passed over. The bottom works the
            // same way.
            top = segment.Top - other.Top is > 0 and < HalfRow ? other.Top : top;
            bottom = other.Bottom - segment.Bottom is > 0 and < HalfRow ? other.Bottom : bottom;
        }

        return SKRect.Inflate(new(segment.Left, top, segment.Right, bottom), FrameWidth, FrameWidth);
    }

    /// <summary>Gaps that the fillets would close anyway, so that no dent is left where they meet.</summary>
    private static IEnumerable<SKRect> BridgesBetween(SKRect[] boxes) =>
        from left in boxes
        from right in boxes
        where right.Left - left.Right is > 0 and < 2 * FrameFillet
        let bridge = new SKRect(left.MidX, Math.Max(left.Top, right.Top), right.MidX, Math.Min(left.Bottom, right.Bottom))
        where bridge.Height > 0
        select bridge;

    /// <summary>The same within a column, where the side of the frame would be dented.</summary>
    private static IEnumerable<SKRect> FillingsBetween(SKRect[] boxes) =>
        from upper in boxes
        from lower in boxes
        where upper.Left == lower.Left && lower.Top - upper.Bottom is > 0 and < 2 * FrameFillet
        select new SKRect(upper.Left, upper.MidY, upper.Right, lower.MidY);

    private void DrawShadow(SKCanvas canvas)
    {
        using var shadow = new SKPaint { Color = SKColor.Parse("#2B1524").WithAlpha(115), IsAntialias = true, ImageFilter = SKImageFilter.CreateBlur(11, 11) };
        // Keeps the shift of the shadow from moving the layers drawn after it.
        canvas.Save();
        canvas.Translate(0, 14);
        canvas.DrawPath(frame, shadow);
        canvas.Restore();
    }

    private void DrawFrame(SKCanvas canvas)
    {
        using var face = Fill(frame, "#FFFDF3", "#FFF0CF", "#F0C98E");
        canvas.DrawPath(frame, face);
        canvas.Save();
        // Only the inner 9.5 of the light stroke remain. The brown edge, drawn after the clip is
        // lifted, covers 4 of these and leaves a line of 5.5.
        canvas.ClipPath(frame, antialias: true);
        using var light = Pen(SKColors.White.WithAlpha(230), 19);
        canvas.DrawPath(frame, light);
        canvas.Restore();
        using var edge = Pen(Brown, EdgeWidth);
        canvas.DrawPath(frame, edge);
        using var gold = Pen(SKColor.Parse("#D9A05C"), 13);
        canvas.DrawPath(hollow, gold);
        DrawPaws(canvas);
    }

    /// <summary>Embossed in the notches above and below the shorter columns.</summary>
    private void DrawPaws(SKCanvas canvas)
    {
        // Without the picture the frame is simply left plain.
        if (Art.Find("level/symbols/red") is not { } paw)
        {
            return;
        }

        foreach (var segment in segments)
        {
            var box = FrameBox(segment);
            // True only if FrameBox raised the top to that of a neighbour, since otherwise the box
            // lies exactly FrameWidth above the segment. The same holds below.
            if (box.Top < segment.Top - FrameWidth)
            {
                DrawPaw(canvas, paw, new(segment.MidX, segment.Top - PawDistance));
            }

            if (box.Bottom > segment.Bottom + FrameWidth)
            {
                DrawPaw(canvas, paw, new(segment.MidX, segment.Bottom + PawDistance));
            }
        }
    }

    private static void DrawPaw(SKCanvas canvas, Sprite paw, SKPoint center)
    {
        var source = SKRect.Create(paw.Pixels.Min.X, paw.Pixels.Min.Y, paw.Pixels.Width, paw.Pixels.Height);
        // The height follows the shape of the picture: a source of 80 by 60 is drawn 40 by 30.
        var place = SKRect.Create(center.X - PawWidth / 2, center.Y - PawWidth / 2, PawWidth, PawWidth * source.Height / source.Width);
        // The white copy lies 2.5 lower and is drawn first, so it shows as a bright lower edge.
        // SrcIn keeps the picture's opacity and replaces its colour.
        foreach (var (color, drop) in new[] { ("#FFFFFF", 2.5f), ("#DDA660", 0) })
        {
            using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse(color), SKBlendMode.SrcIn) };
            canvas.DrawImage(paw.Texture.Image, source, SKRect.Create(place.Left, place.Top + drop, place.Width, place.Height), Painter.Sampling, ink);
        }
    }

    private void DrawHollow(SKCanvas canvas)
    {
        using var cushion = Fill(hollow, "#72597F", "#5D456B", "#463152");
        canvas.DrawPath(hollow, cushion);

        canvas.Save();
        // Holds the wells and the blurred stroke inside the hollow, so that of the stroke only its
        // inner half darkens the edge.
        canvas.ClipPath(hollow, antialias: true);
        using var well = new SKPaint { Color = SKColor.Parse("#352042").WithAlpha(107), IsAntialias = true };
        foreach (var cell in cells)
        {
            // With a radius of 54 in a hollow of 64, 10 units of cushion stay visible at the
            // sides.
            canvas.DrawCircle(cell, 54, well);
        }

        using var depth = Pen(SKColor.Parse("#24112E").WithAlpha(128), 20);
        depth.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        canvas.DrawPath(hollow, depth);
        canvas.Restore();
    }

    private void DrawRim(SKCanvas canvas)
    {
        using var edge = Pen(Brown, 5);
        canvas.DrawPath(hollow, edge);
    }

    private static SKPaint Fill(SKPath shape, string top, string middle, string bottom)
    {
        // The gradient runs over the shape's own height; without given positions the middle colour
        // sits halfway.
        var bounds = shape.TightBounds;
        return new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new(0, bounds.Top),
                new(0, bounds.Bottom),
                [SKColor.Parse(top), SKColor.Parse(middle), SKColor.Parse(bottom)],
                SKShaderTileMode.Clamp),
        };
    }

    /// <summary>
    /// A stroke lies half on each side of its path, which the clipped and covered layers above
    /// count on.
    /// </summary>
    private static SKPaint Pen(SKColor color, float width) =>
        new() { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, Color = color, IsAntialias = true };
}
