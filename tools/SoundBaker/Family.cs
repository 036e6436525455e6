namespace Pelorin.SoundBaker;

/// <summary>Sounds that belong together, each with its recipe. A recipe gets chance of its own, the same in every bake.</summary>
/// <param name="decibels">How loud they are beside the big moments of a level.</param>
internal sealed class Family(string name, double decibels = 0) : Dictionary<SoundEnum, Func<Random, Sound>>
{
    public string Name { get; } = name;

    public double Decibels { get; } = decibels;
}
