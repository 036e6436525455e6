namespace Vostrel.Engine.Drawing;

/// <summary>Sorts everything that is shown and draws what the camera sees.</summary>
public sealed class Renderer
{
    private readonly Runtime runtime;
    private readonly DrawOrder order;
    private readonly Sight sight = new();
    private readonly Painter painter = new();
    private readonly Cutter cutter;
    private readonly StillLife stillLife;

    internal Renderer(Runtime runtime)
    {
        this.runtime = runtime;
        order = new DrawOrder(runtime);
        cutter = new Cutter(painter);
        stillLife = new StillLife(painter);
        DebugLines = new DebugLines(runtime.Clock);
    }

    /// <summary>Where every frame goes; none while nobody looks.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.Black;

    public DebugLines DebugLines { get; }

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
        if (Target == null || !isShown)
        {
            FindWhatIsSeen();
            return;
        }

        Draw(Target);
        Target.Present();
    }

    internal void Draw(RenderTarget target)
    {
        var height = target.Height;
        target.Canvas.Clear(Background.ToSkia());
        painter.Begin(target.Canvas);
        var world = Camera.Main?.View;
        var (sheet, view) = ((Canvas?)null, world);
        painter.ToPixels = world?.ToPixels(height) ?? default;
        foreach (var item in Items[DrawWorld(target, world)..])
        {
            if (item.Canvas != sheet)
            {
                cutter.Finish();
                sheet = item.Canvas;
                view = sheet?.View ?? world;
                painter.ToPixels = view?.ToPixels(height) ?? default;
            }

            var isSeen = IsSeen(item, view);
            sight.Report(item.Drawable, isSeen);
            if (isSeen)
            {
                cutter.PrepareFor(item.Clip, item.Drawable.Masking, order.Masks[item.Masks]);
                painter.Opacity = item.Group?.Total ?? 1;
                item.Drawable.DrawGuarded(painter);
                painter.Opacity = 1;
            }
        }

        cutter.Finish();
        DebugLines.Draw(painter, world, height);
        painter.End();
        sight.FinishFrame();
    }

    /// <summary>Everything up to the first sheet of the interface, and returns how many items that were.</summary>
    private int DrawWorld(RenderTarget target, View? view)
    {
        var count = 0;
        stillLife.Begin();
        foreach (var item in Items)
        {
            if (item is not { Canvas: null, Clip: null, Drawable.Masking: Masking.None })
            {
                break;
            }

            count++;
            var isSeen = IsSeen(item, view);
            sight.Report(item.Drawable, isSeen);
            if (isSeen)
            {
                stillLife.Add(item);
            }
        }

        if (view != null)
        {
            stillLife.Draw(target, view.Value, Background.ToSkia());
        }

        return count;
    }

    private void FindWhatIsSeen()
    {
        var world = Camera.Main?.View;
        foreach (var item in Items)
        {
            sight.Report(item.Drawable, IsSeen(item, item.Canvas?.View ?? world));
        }

        sight.FinishFrame();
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
