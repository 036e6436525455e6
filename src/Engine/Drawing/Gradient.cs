namespace Vostrel.Engine.Drawing;

/// <summary>Colours along a way from 0 to 1, blended in between.</summary>
public sealed class Gradient
{
    private readonly (float Place, Color Color)[] stops;
    private readonly (float Place, float Alpha)[] alphas;

    /// <summary>Stops in the order of their places.</summary>
    public Gradient(params (float Place, Color Color)[] stops)
        : this(stops, [])
    {
    }

    public Gradient(Color from, Color to)
        : this((0, from), (1, to))
    {
    }

    private Gradient((float Place, Color Color)[] stops, (float Place, float Alpha)[] alphas)
    {
        if (stops.Length == 0)
        {
            throw new ArgumentException("A gradient needs a colour.", nameof(stops));
        }

        this.stops = stops;
        this.alphas = alphas;
    }

    /// <summary>The colour at a place; beyond the ends that of the nearest stop.</summary>
    public Color this[float place]
    {
        get
        {
            var (next, share) = Find(stops, static stop => stop.Place, place);
            var color = Color.Lerp(stops[Math.Max(0, next - 1)].Color, stops[next].Color, share);
            if (alphas.Length == 0)
            {
                return color;
            }

            (next, share) = Find(alphas, static stop => stop.Place, place);
            return color.WithAlpha(float.Lerp(alphas[Math.Max(0, next - 1)].Alpha, alphas[next].Alpha, share));
        }
    }

    /// <summary>The same colours with an opacity that has stops of its own.</summary>
    public Gradient WithAlpha(params (float Place, float Alpha)[] alphaStops) => new(stops, alphaStops);

    /// <summary>The stop at or after a place, and how far the place lies on the way to it from the one before.</summary>
    private static (int Next, float Share) Find<T>(T[] stops, Func<T, float> placeOf, float place)
    {
        var next = 0;
        while (next < stops.Length && placeOf(stops[next]) <= place)
        {
            next++;
        }

        if (next == 0 || next == stops.Length)
        {
            return (Math.Min(next, stops.Length - 1), 1);
        }

        var start = placeOf(stops[next - 1]);
        return (next, (place - start) / (placeOf(stops[next]) - start));
    }
}
