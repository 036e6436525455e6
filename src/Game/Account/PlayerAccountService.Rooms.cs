/*
 * Stores the looks of renovated objects as one saved list, with the object's name as key. Both
 * setters for single entries go through PutPLAssetData, which merges changes into that list and
 * writes it back whole. Reading one object looks at the shared value without loading the list
 * anew, and hands out a copy so that callers can't alter what others see.
 */
namespace Pelorin;

/// <summary>How the player has renovated the clinic.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>Objects that were changed at least once.</summary>
    public List<PLAssetData> GetAllPLAssetsData() => GenericGet<List<PLAssetData>>("PLAssets", []);

    /// <summary>Asked by every object of a room when that is built.</summary>
    public PLAssetData? GetPLAssetData(string name) =>
        TryGetCustom<List<PLAssetData>>("PLAssets", out var assets) || TryReadSaved("PLAssets", out assets, onlyLook: true)
            ? assets?.Find(data => data.Name == name)?.Copy()
            : null;

    /// <summary>
    /// Replaces the whole list: objects missing from it count as never changed.
    /// </summary>
    public void SetAllPLAssetsData(List<PLAssetData> assets, bool saveAssets) => GenericSet("PLAssets", assets, saveAssets);

    public void SetPLAssetData(PLAssetData data, bool saveAssets)
    {
        Log.Info($"Set Data {data.Name}");
        PutPLAssetData([data], saveAssets);
    }

    public void SetMultiplePLAssetData(List<PLAssetData> dataList, bool saveAssets)
    {
        PutPLAssetData(dataList, saveAssets);
        Log.Info("Set Data mult");
    }

    /// <summary>Looks that the player has paid for.</summary>
    public List<PLAssetUserPurchase> GetPLAssetUserPurchases() => GenericGet<List<PLAssetUserPurchase>>("PLAssetUserPurchases", []);

    public void SetPLAssetUserPurchases(List<PLAssetUserPurchase> purchases) =>
        GenericSet("PLAssetUserPurchases", purchases, save: false);

    /// <summary>
    /// Replaces entries of the same name and appends new ones. With A and B saved, putting a new B
    /// and C gives A, new B, C.
    /// </summary>
    private void PutPLAssetData(List<PLAssetData> changed, bool saveAssets)
    {
        var all = GetAllPLAssetsData();
        foreach (var data in changed)
        {
            // Searched anew for each entry, so if a name occurs twice in one batch, the last one
            // stays.
            var place = all.FindIndex(known => known.Name == data.Name);
            if (place < 0)
            {
                all.Add(data);
            }
            else
            {
                all[place] = data;
            }
        }

        SetAllPLAssetsData(all, saveAssets);
    }
}
