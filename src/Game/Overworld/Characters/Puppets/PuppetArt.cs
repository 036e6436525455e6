namespace Pelorin.Overworld;

/// <summary>
/// The pictures of one figure, which share a frame: each is held at its joint, and the shadow's joint is the point on the
/// floor. In earlier folders is what it wears, in later ones what it always has.
/// </summary>
internal sealed class PuppetArt
{
    private readonly AssetLibrary assets;
    private readonly string[] folders;
    private readonly Dictionary<string, Sprite?> found = [];
    private readonly Vector2 floor;

    public PuppetArt(AssetLibrary assets, params string[] folders)
    {
        this.assets = assets;
        this.folders = folders;
        floor = FindJoint("shadow") ?? Vector2.Zero;
    }

    /// <summary>Holds all sheets until <paramref name="done"/> has run.</summary>
    public static void Read(AssetLibrary assets, string[] folders, Action done)
    {
        var sheets = new List<Sprite?>();
        foreach (var folder in folders)
        {
            assets.Load<Sprite>(assets.NamesIn<Sprite>(folder)[0], sheet =>
            {
                sheets.Add(sheet);
                if (sheets.Count == folders.Length)
                {
                    done();
                }

                GC.KeepAlive(sheets);
            });
        }
    }

    public Sprite? Find(string part)
    {
        if (!found.TryGetValue(part, out var sprite))
        {
            found[part] = sprite = FindInFolders(part);
        }

        return sprite;
    }

    /// <summary>Where a part hangs while the figure stands upright, from the point on the floor.</summary>
    public Vector2? FindJoint(string part) =>
        Find(part) is { } sprite ? sprite.Pivot * sprite.Size / Sprite.UnitsPerWorldUnit - floor : null;

    /// <summary>The figure alone keeps its pictures: large ones leave memory together with it.</summary>
    private Sprite? FindInFolders(string part)
    {
        foreach (var folder in folders)
        {
            var sprite = assets.Get<Sprite>(folder, part);
            assets.Release<Sprite>($"{folder}/{part}");
            if (sprite != null)
            {
                return sprite;
            }
        }

        return null;
    }
}
