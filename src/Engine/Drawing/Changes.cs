using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Finds out where a picture looks other than in the frame before: only there it is drawn anew.</summary>
internal sealed class Changes
{
    private readonly PixelRegions regions = new();
    private List<Drawable> shown = [];
    private List<Drawable> shownBefore = [];
    private SKCanvas? canvas;
    private Color background;
    private int frame;
    private int last;
    private bool neighbourHasChanged;
    private bool wasAllNew;

    /// <summary>Of the picture, from 0 to 1.</summary>
    public float Share { get; private set; }

    /// <summary>How many items from the back look as they did in the frame before.</summary>
    public int Unchanged { get; private set; }

    /// <summary>Parts of the picture that do not overlap.</summary>
    public ReadOnlySpan<SKRectI> Find(RenderTarget target, Color newBackground, ReadOnlySpan<SeenItem> items, bool isAllNew)
    {
        frame++;
        last = -1;
        Unchanged = items.Length;
        regions.Begin(target.Area, target.MostRegions);
        (shown, shownBefore) = (shownBefore, shown);
        foreach (ref readonly var item in items)
        {
            Compare(item);
        }

        foreach (var drawable in shownBefore)
        {
            if (drawable.LastShown.Frame != frame)
            {
                regions.Add(drawable.LastShown.Pixels);
                Unchanged = Math.Min(Unchanged, drawable.LastShown.Place);
            }
        }

        shownBefore.Clear();

        // A canvas that was never seen before, as after each change of the window's size, holds nothing yet.
        if (isAllNew || wasAllNew || canvas != target.Canvas || background != newBackground)
        {
            (canvas, background) = (target.Canvas, newBackground);
            regions.AddAll();
            Unchanged = 0;
        }

        wasAllNew = isAllNew;
        Share = regions.Share;
        return regions.All;
    }

    private void Compare(in SeenItem item)
    {
        var before = item.Drawable.LastShown;
        var isNew = before.Frame != frame - 1;

        // Whoever was further back than those who now come before it has changed places with them.
        var hasChanged = isNew || before.Look != item.Look || before.Place < last;
        if (hasChanged)
        {
            Unchanged = Math.Min(Unchanged, shown.Count);
            regions.Add(item.Pixels);
            if (!isNew)
            {
                regions.Add(before.Pixels);
            }
        }

        // Without a graphics chip, sprites of one texture look a little other together than alone.
        var isNextToChange = hasChanged || neighbourHasChanged || before.Place != last + 1;
        if (isNextToChange && shown.Count > 0 && item.Drawable.Texture is { } texture && shown[^1].Texture == texture)
        {
            regions.Add(item.Pixels);
            regions.Add(shown[^1].LastShown.Pixels);
        }

        neighbourHasChanged = hasChanged;
        last = isNew ? last : Math.Max(last, before.Place);
        item.Drawable.LastShown = new(frame, shown.Count, item.Look, item.Pixels);
        shown.Add(item.Drawable);
    }
}

/// <summary>How a drawable was shown when it was drawn last.</summary>
/// <param name="Frame">Counts those that were drawn.</param>
/// <param name="Place">From back to front.</param>
/// <param name="Look">Another number for each look.</param>
/// <param name="Pixels">Where in the picture.</param>
internal readonly record struct Appearance(int Frame, int Place, int Look, SKRectI Pixels);
