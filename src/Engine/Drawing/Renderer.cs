using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Sorts everything that is shown and draws what the camera sees.</summary>
public sealed class Renderer
{
    private readonly Runtime runtime;
    private readonly DrawOrder order;
    private readonly Painter painter = new();

    internal Renderer(Runtime runtime)
    {
        this.runtime = runtime;
        order = new DrawOrder(runtime);
    }

    /// <summary>Where every frame goes; none while nobody looks.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.Black;

    /// <summary>All that is shown, from back to front. Read it from the end to find what lies under the pointer.</summary>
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

    internal void DrawFrame()
    {
        if (Target == null)
        {
            return;
        }

        Draw(Target.Canvas, Target.Height);
        Target.Present();
    }

    internal void Draw(SKCanvas canvas, int height)
    {
        canvas.Clear(Background.ToSkia());
        painter.Begin(canvas);
        Canvas? sheet = null;
        var worldView = Camera.Main?.View;
        var view = worldView;
        foreach (var item in Items)
        {
            if (item.Canvas != sheet)
            {
                sheet = item.Canvas;
                view = sheet?.View ?? worldView;
            }

            var isSeen = view != null && view.Value.Area.Overlaps(item.Drawable.Bounds);
            item.Drawable.SetInView(isSeen);
            if (isSeen)
            {
                painter.ToPixels = view!.Value.ToPixels(height);
                item.Drawable.DrawGuarded(painter);
            }
        }

        painter.End();
    }
}
