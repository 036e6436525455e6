namespace Vostrel.Engine.Assets;

/// <summary>Turns the keys that the game asks for into names of assets.</summary>
internal sealed class AssetNames
{
    private readonly Dictionary<string, string> meanings = [];

    public IReadOnlyDictionary<string, string> Meanings => meanings;

    public void Map(string key, string name) => meanings[Normalise(key)] = Normalise(name);

    /// <summary>The longest part of the key that was mapped gives way to what it stands for.</summary>
    public string Resolve(string key)
    {
        var name = Normalise(key);
        for (var end = name.Length; end > 0; end = name.LastIndexOf('/', end - 1))
        {
            if (meanings.TryGetValue(name[..end], out var meaning))
            {
                return meaning + name[end..];
            }
        }

        return name;
    }

    // Both separators count, also doubled or at the ends; "atlas[sprite]" is the sprite below the atlas.
    private static string Normalise(string key)
    {
        if (key.EndsWith(']') && key.LastIndexOf('[') is >= 0 and var bracket)
        {
            key = $"{key[..bracket]}/{key[(bracket + 1)..^1]}";
        }

        return string.Join('/', key.Split(['/', '\\'], StringSplitOptions.RemoveEmptyEntries));
    }
}
