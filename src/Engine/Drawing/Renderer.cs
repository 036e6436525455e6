using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Sorts everything that is shown and draws what the camera sees: from frame to frame only those parts of the picture in
/// which anything has changed.
/// </summary>
public sealed class Renderer
{
    private readonly Runtime runtime;
    private readonly DrawOrder order;
    private readonly Sight sight = new();
    private readonly Painter painter = new();
    private readonly Cutter cutter;
    private readonly Changes changes = new();
    private readonly Backdrop backdrop = new();
    private readonly List<SeenItem> seen = [];

    internal Renderer(Runtime runtime)
    {
        this.runtime = runtime;
        order = new DrawOrder(runtime);
        cutter = new Cutter(painter);
        DebugLines = new DebugLines(runtime.Clock);
    }

    /// <summary>Where every frame goes; none while nobody looks.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.Black;

    public DebugLines DebugLines { get; }

    /// <summary>How much of the picture was drawn anew in the last frame, from 0 to 1.</summary>
    public float LastChange => changes.Share;

    /// <summary>
    /// All that is shown, from back to front. Read it from the end to find what lies under the pointer. It holds until
    /// something in the game changes.
    /// </summary>
    public ReadOnlySpan<DrawnItem> Items
    {
        get
        {
            order.Refresh();
            return order.Items;
        }
    }

    /// <summary>How an item is seen; none if that is not at all, for want of a camera.</summary>
    public View? ViewOf(in DrawnItem item) => item.Canvas != null ? item.Canvas.View : Camera.Main?.View;

    public void FitCanvases()
    {
        foreach (var canvas in runtime.Active<Canvas>())
        {
            canvas.Fit();
        }
    }

    /// <summary>Without being shown it is only found out what would be seen, since the game may ask for that.</summary>
    internal void DrawFrame(bool isShown)
    {
        FindWhatIsSeen();
        if (Target != null && isShown)
        {
            MeasureWhatIsSeen(Target);
            var regions = changes.Find(Target, Background, CollectionsMarshal.AsSpan(seen), isAllNew: DebugLines.AreShown);
            backdrop.Check(changes.Unchanged);
            if (regions.Length > 0)
            {
                if (backdrop.Follow(Target, changes.Unchanged) is { } canvas)
                {
                    Draw(canvas, Target.Area, 0, backdrop.Count);
                }

                foreach (var region in regions)
                {
                    Draw(Target.Canvas, region, backdrop.Count, seen.Count);
                }

                DrawDebugLines(Target);
                Target.Present();
            }
        }

        sight.FinishFrame();
    }

    /// <summary>All of it, whatever was drawn there before.</summary>
    internal void Draw(RenderTarget target)
    {
        FindWhatIsSeen();
        MeasureWhatIsSeen(target);
        Draw(target.Canvas, target.Area, 0, seen.Count);
        DrawDebugLines(target);
        sight.FinishFrame();
    }

    private void FindWhatIsSeen()
    {
        seen.Clear();
        var world = Camera.Main?.View;
        var (sheet, view) = ((Canvas?)null, world);
        foreach (ref readonly var item in Items)
        {
            if (item.Canvas != sheet)
            {
                sheet = item.Canvas;
                view = sheet?.View ?? world;
            }

            var isSeen = IsSeen(item, view);
            sight.Report(item.Drawable, isSeen);
            if (isSeen)
            {
                seen.Add(new(item, view!.Value));
            }
        }
    }

    private void MeasureWhatIsSeen(RenderTarget target)
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(seen))
        {
            item.Measure(target.Height, order.Masks[item.Item.Masks]);
        }
    }

    /// <param name="canvas">Where to.</param>
    /// <param name="region">Pixels outside of it stay as they are.</param>
    /// <param name="first">Those further back are on the backdrop.</param>
    /// <param name="end">Those further in front stay out.</param>
    private void Draw(SKCanvas canvas, SKRectI region, int first, int end)
    {
        painter.Begin(canvas, region);
        if (first > 0)
        {
            backdrop.Draw(canvas);
        }
        else
        {
            canvas.Clear(Background.ToSkia());
        }

        var sheet = (Canvas?)null;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(seen)[first..end])
        {
            if (item.Pixels.IsEmpty)
            {
                continue;
            }

            if (item.Item.Canvas != sheet)
            {
                cutter.Finish();
                sheet = item.Item.Canvas;
            }

            painter.ToPixels = item.ToPixels;
            cutter.PrepareFor(item.Item.Clip, item.Drawable.Masking, order.Masks[item.Item.Masks]);
            painter.Opacity = item.Item.Group?.Total ?? 1;
            item.Drawable.DrawGuarded(painter);
            painter.Opacity = 1;
        }

        cutter.Finish();
        painter.End();
    }

    private void DrawDebugLines(RenderTarget target)
    {
        if (DebugLines.AreShown)
        {
            painter.Begin(target.Canvas, target.Area);
            DebugLines.Draw(painter, Camera.Main?.View, target.Height);
            painter.End();
        }
    }

    private static bool IsSeen(in DrawnItem item, View? view)
    {
        try
        {
            var bounds = item.Drawable.Bounds;
            return view != null && view.Value.Area.Overlaps(bounds) && item.Clip?.MayShow(bounds) != false;
        }
        catch (Exception exception)
        {
            item.Drawable.ReportFault(exception);
            return false;
        }
    }
}
