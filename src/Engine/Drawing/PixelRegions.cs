using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Parts of a picture that do not overlap.</summary>
internal sealed class PixelRegions
{
    private readonly List<SKRectI> regions = [];

    public List<SKRectI> All => regions;

    public int Area
    {
        get
        {
            var area = 0;
            foreach (var region in regions)
            {
                area += region.Width * region.Height;
            }

            return area;
        }
    }

    public void Clear() => regions.Clear();

    /// <summary>Those that it touches become one with it.</summary>
    public void Add(Rectangle pixels)
    {
        var added = new SKRectI(
            (int)MathF.Floor(pixels.Min.X) - 1, (int)MathF.Floor(pixels.Min.Y) - 1, (int)MathF.Ceiling(pixels.Max.X) + 1, (int)MathF.Ceiling(pixels.Max.Y) + 1);
        for (var i = regions.Count - 1; i >= 0; i--)
        {
            if (regions[i].IntersectsWith(added))
            {
                added = SKRectI.Union(added, regions[i]);
                regions.RemoveAt(i);
                i = regions.Count;
            }
        }

        regions.Add(added);
    }
}
