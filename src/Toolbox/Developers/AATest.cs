namespace Pelorin.Miscellaneous;

/// <summary>Tells which bundles of assets would have to be fetched before a level. Here all assets come with the game.</summary>
public sealed class AATest : Component
{
    /// <summary>With the level from which they are needed.</summary>
    public Dictionary<string, int> PreloadAssets { get; } = new() { ["Test1"] = 0, ["Test2"] = 0, ["Test3"] = 0 };

    protected override void Started()
    {
        foreach (var bundle in PreloadAssets.Keys)
        {
            Log.Info($"Assetbundle of {bundle} already loaded!");
        }

        PreloadAssets.Clear();
    }
}
