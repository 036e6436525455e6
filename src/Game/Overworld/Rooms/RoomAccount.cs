/*
 * Keeps the looks of changed objects, the looks paid for and the last room in the player's
 * account, each under its own key. Single and multiple changes of looks meet in PutPLAssetData,
 * which reads the whole list, merges the changes by name and writes it back through
 * SetAllPLAssetsData. Called directly, that last one replaces the whole list and merges nothing.
 */
namespace Pelorin;

/// <summary>How the player has renovated the clinic.</summary>
public static class RoomAccount
{
    /// <summary>
    /// Part of the savegame: under another key, looks saved before would not be found.
    /// </summary>
    private const string ChangedObjects = "PLAssets";

    extension(PlayerAccountService account)
    {
        /// <summary>Objects that were changed at least once.</summary>
        public List<PLAssetData> GetAllPLAssetsData() => account.GenericGet<List<PLAssetData>>(ChangedObjects, []);

        /// <summary>Asked by every object of a room when that is built.</summary>
        public PLAssetData? GetPLAssetData(string name) =>
            account.GenericPeek<List<PLAssetData>>(ChangedObjects)?.Find(data => data.Name == name)?.Copy();

        public void SetAllPLAssetsData(List<PLAssetData> assets, bool saveAssets) => account.GenericSet(ChangedObjects, assets, saveAssets);

        // Makes no copy before the record goes into the list, so the caller should hand over one
        // that it won't change afterwards, as PLAsset.SetState does.
        public void SetPLAssetData(PLAssetData data, bool saveAssets)
        {
            Log.Info($"Set Data {data.Name}");
            account.PutPLAssetData([data], saveAssets);
        }

        public void SetMultiplePLAssetData(List<PLAssetData> dataList, bool saveAssets)
        {
            account.PutPLAssetData(dataList, saveAssets);
            Log.Info("Set Data mult");
        }

        /// <summary>Looks that the player has paid for.</summary>
        public List<PLAssetUserPurchase> GetPLAssetUserPurchases() => account.GenericGet<List<PLAssetUserPurchase>>("PLAssetUserPurchases", []);

        public void SetPLAssetUserPurchases(List<PLAssetUserPurchase> purchases) =>
            account.GenericSet("PLAssetUserPurchases", purchases, save: false);

        private void PutPLAssetData(List<PLAssetData> changed, bool saveAssets)
        {
            var all = account.GetAllPLAssetsData();
            foreach (var data in changed)
            {
                // The name decides: with bed and lamp known, a changed lamp takes place 1 again
                // and a new sofa is added at place 2. If a name comes twice among the changes, the
                // later one stays.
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

            // Written once after the loop, so that many changes together ask for one save at most.
            account.SetAllPLAssetsData(all, saveAssets);
        }

        /// <summary>The room that the player was in last.</summary>
        public EnvironmentType GetLastEnvironment() => account.GenericGet("Environment", EnvironmentType.Outdoor);

        public void SetLastEnvironment(EnvironmentType environment) => account.GenericSet("Environment", environment, save: true);
    }
}
