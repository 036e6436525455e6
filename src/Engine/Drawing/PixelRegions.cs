using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A few parts of a picture that do not overlap.</summary>
internal sealed class PixelRegions
{
    /// <summary>Of the picture. If more of it is wanted, all of it costs no more.</summary>
    private const float LargestShare = 0.7f;

    private readonly List<SKRectI> regions = [];
    private SKRectI picture;
    private int most;

    public ReadOnlySpan<SKRectI> All
    {
        get
        {
            if (Share > LargestShare)
            {
                AddAll();
            }

            return CollectionsMarshal.AsSpan(regions);
        }
    }

    /// <summary>Of the picture, from 0 to 1.</summary>
    public float Share
    {
        get
        {
            var area = 0f;
            foreach (var region in regions)
            {
                area += AreaOf(region);
            }

            return area / AreaOf(picture);
        }
    }

    /// <param name="newPicture">All of it.</param>
    /// <param name="newMost">So many parts at most.</param>
    public void Begin(SKRectI newPicture, int newMost)
    {
        regions.Clear();
        (picture, most) = (newPicture, newMost);
    }

    public void AddAll()
    {
        regions.Clear();
        regions.Add(picture);
    }

    /// <summary>Those that it touches become one with it.</summary>
    public void Add(SKRectI added)
    {
        if (!added.IntersectsWith(picture))
        {
            return;
        }

        added = SKRectI.Intersect(added, picture);
        while (FindPartner(added) is var partner and >= 0)
        {
            added = SKRectI.Union(added, regions[partner]);
            regions.RemoveAt(partner);
        }

        regions.Add(added);
    }

    /// <summary>One that it touches or, where there are too many, the one with which it grows least; -1 for none.</summary>
    private int FindPartner(SKRectI added)
    {
        var (best, least) = (-1, int.MaxValue);
        for (var i = 0; i < regions.Count; i++)
        {
            if (regions[i].IntersectsWith(added))
            {
                return i;
            }

            var growth = AreaOf(SKRectI.Union(added, regions[i])) - AreaOf(regions[i]);
            if (regions.Count >= most && growth < least)
            {
                (best, least) = (i, growth);
            }
        }

        return best;
    }

    private static int AreaOf(SKRectI region) => region.Width * region.Height;
}
