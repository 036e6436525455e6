namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Stores looks as a cutscene would have left them.</summary>
internal static class SkippedLook
{
    /// <summary>Of the thing, and of those that change with it. The next save keeps it.</summary>
    public static void Store(int assetId, PLAssetState state, int variant = 0, int animation = 0)
    {
        foreach (var thing in FindGroup(assetId))
        {
            ServiceManager.GetService<PlayerAccountService>().SetPLAssetData(
                new() { Name = thing.Name, State = state, Variant = variant, Animation = animation }, saveAssets: false);
        }
    }

    /// <summary>The thing and those that change with it, in whatever room they are; none if it is unknown.</summary>
    public static IReadOnlyList<PLAssetTemplate> FindGroup(int assetId)
    {
        if (Config.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, assetId) is not { } row)
        {
            return [];
        }

        return row.GroupId == 0
            ? [row]
            : [.. ServiceManager.GetService<ConfigWrapper>().GetAllPlAssetTemplates().Where(other => other.GroupId == row.GroupId)];
    }
}
