namespace Vostrel.Engine;

/// <summary>The game's dice. With a seed they fall the same way each time.</summary>
public sealed class RandomSource(int? seed = null)
{
    private Random random = seed == null ? new Random() : new Random(seed.Value);

    public void Seed(int newSeed) => random = new Random(newSeed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="below"/>.</summary>
    public int Range(int from, int below) => below <= from ? from : random.Next(from, below);

    /// <summary>A fraction between both bounds, which may come in either order and may both be drawn.</summary>
    public float Range(float one, float other) => one + (other - one) * Fraction();

    /// <summary>0 to 1, both included.</summary>
    public float Fraction() => random.Next(0, 1 << 24 | 1) / (float)(1 << 24);

    public bool Chance(float probability) => random.NextSingle() < probability;

    public T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>None where there is no choice.</summary>
    public T? PickOrDefault<T>(IReadOnlyList<T> choices) => choices.Count > 0 ? Pick(choices) : default;
}
