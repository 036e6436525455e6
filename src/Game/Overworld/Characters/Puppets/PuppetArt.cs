using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;

namespace Pelorin.Overworld;

/// <summary>
/// The pictures of one figure, which share a frame: each is held at its joint, and the shadow's joint is the point on the
/// floor. In earlier folders is what it wears, in later ones what it always has.
/// </summary>
internal sealed class PuppetArt
{
    private readonly AssetLibrary assets;
    private readonly string[] folders;
    private readonly Vector2 floor;

    public PuppetArt(AssetLibrary assets, params string[] folders)
    {
        this.assets = assets;
        this.folders = folders;
        floor = FindJoint("shadow") ?? Vector2.Zero;
    }

    public Sprite? Find(string part)
    {
        foreach (var folder in folders)
        {
            if (assets.Get<Sprite>(folder, part) is { } sprite)
            {
                return sprite;
            }
        }

        return null;
    }

    /// <summary>Where a part hangs while the figure stands upright, from the point on the floor.</summary>
    public Vector2? FindJoint(string part) =>
        Find(part) is { } sprite ? sprite.Pivot * sprite.Size / Sprite.UnitsPerWorldUnit - floor : null;
}
