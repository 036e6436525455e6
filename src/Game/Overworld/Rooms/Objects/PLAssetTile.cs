namespace Pelorin.Overworld;

/// <summary>A floor. It can only be shabby or laid anew.</summary>
public sealed class PLAssetTile : PLAsset
{
    public required TileMap Tilemap { get; init; }

    public override Rectangle Area => Tilemap.Bounds;

    private protected override bool Show()
    {
        var isRenovated = Data.State == PLAssetState.Variant;
        if (Variations.Count == 0)
        {
            Log.Info($"[PLAsset] with id: {Data.Name} couldn't set a Variant sprite");
            return isRenovated;
        }

        // What was never laid shows its old tiles; later on, other states change nothing.
        if (!isRenovated && Tilemap.Tiles.Count > 0)
        {
            return false;
        }

        var name = Variations[isRenovated ? Data.Variant : 0];
        if (name.Length == 0)
        {
            return false;
        }

        Resources.LoadLabelAssetsWithType($"Assets/Art/Environments/Tiles/{Environment}/{name}", Expect<List<Sprite>>(Lay));
        return isRenovated;
    }

    private void Lay(List<Sprite> tiles)
    {
        Tilemap.Tiles = tiles;
        Tilemap.Order = SpriteSortingOrder;
    }
}
