/*
 * Finds room on one page by keeping, for each column of pixels, how far down it is filled. Place
 * takes the highest position, the leftmost among equals, and fills its columns to the lower edge
 * of the new rectangle, so gaps above it are lost. Where the size doesn't fit, it returns null and
 * changes nothing.
 */
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>Lays rectangles side by side on a page, each as high up as it fits.</summary>
internal sealed class SkylinePacker(int width, int maxHeight)
{
    private readonly int[] filledTo = new int[width];

    public int UsedHeight { get; private set; }

    public SKPointI? Place(SKSizeI size)
    {
        SKPointI? best = null;
        for (var x = 0; x + size.Width <= width;)
        {
            var (y, tallestAt) = (0, x);
            for (var column = x; column < x + size.Width; column++)
            {
                if (filledTo[column] > y)
                {
                    (y, tallestAt) = (filledTo[column], column);
                }
            }

            if (y + size.Height <= maxHeight && (best is null || y < best.Value.Y))
            {
                best = new(x, y);
            }

            // Any start up to the tallest column would still cover it, so the search goes on
            // behind that step; at the top nothing better can follow. With columns 0 to 5 filled,
            // a width of 4 is tried at 0, then at 6.
            x = y == 0 ? width : NextStep(tallestAt);
        }

        if (best is { } place)
        {
            Array.Fill(filledTo, place.Y + size.Height, place.X, size.Width);
            UsedHeight = Math.Max(UsedHeight, place.Y + size.Height);
        }
        return best;
    }

    private int NextStep(int column)
    {
        var height = filledTo[column];
        while (column < width && filledTo[column] == height)
        {
            column++;
        }

        return column;
    }
}
