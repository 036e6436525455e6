using Pelorin;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Stores looks as a cutscene would have left them.</summary>
internal static class SkippedLook
{
    /// <summary>Of the thing, and of those that change with it. The next save keeps it.</summary>
    public static void Store(int assetId, PLAssetState state, int variant = 0, int animation = 0)
    {
        if (Config.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, assetId) is not { } row)
        {
            return;
        }

        var all = ServiceManager.GetService<ConfigWrapper>().GetAllPlAssetTemplates();
        foreach (var thing in row.GroupId == 0 ? [row] : all.Where(other => other.GroupId == row.GroupId))
        {
            ServiceManager.GetService<PlayerAccountService>().SetPLAssetData(
                new() { Name = thing.Name, State = state, Variant = variant, Animation = animation }, saveAssets: false);
        }
    }
}
