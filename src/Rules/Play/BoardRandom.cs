namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The only source of chance in a level: the same seed always draws the same numbers, on every machine.</summary>
internal sealed class BoardRandom(ulong seed)
{
    private ulong state = seed;

    /// <summary>Draws a number from 0 to below the limit.</summary>
    public int Below(int limit) => (int)((Next() >> 32) * (ulong)limit >> 32);

    public T Pick<T>(ReadOnlySpan<T> items) => items[Below(items.Length)];

    public void Shuffle<T>(Span<T> items)
    {
        for (var i = items.Length - 1; i > 0; i--)
        {
            var j = Below(i + 1);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }

    // SplitMix64 (Steele, Lea, Flood 2014): eight bytes of state and evenly spread results from any seed.
    private ulong Next()
    {
        var mixed = state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}
