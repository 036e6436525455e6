namespace Pelorin.SoundBaker;

/// <summary>Sounds that belong together, each with its recipe. A recipe gets chance of its own, the same in every bake.</summary>
internal sealed class Family(string name) : Dictionary<SoundEnum, Func<Random, Sound>>
{
    public string Name { get; } = name;
}
