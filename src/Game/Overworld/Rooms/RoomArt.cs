/*
 * Turns the name of a room into its folder and tells the asset library to look there. Explain maps
 * two keys for each room: the atlas that PLAsset takes sprites from, and the tiles that
 * PLAssetTile lays.
 */
using System.Text.RegularExpressions;

namespace Pelorin.Overworld;

/// <summary>Where the pictures of each room are.</summary>
public static partial class RoomArt
{
    /// <summary>TreatmentRoom is in "clinic/treatment-room".</summary>
    public static string FolderOf(EnvironmentType room) => $"clinic/{WordStart().Replace(room.ToString(), "-$0").ToLowerInvariant()}";

    internal static void Explain(AssetLibrary assets)
    {
        foreach (var room in Enum.GetValues<EnvironmentType>())
        {
            assets.Map($"Assets/Art/Environments/{room}SpriteAtlas.spriteatlas", FolderOf(room));
            assets.Map($"Assets/Art/Environments/Tiles/{room}", FolderOf(room));
        }
    }

    /// <summary>
    /// Finds capitals except at the very start, so Outdoor becomes "outdoor" and not "-outdoor".
    /// </summary>
    [GeneratedRegex("(?<!^)[A-Z]")]
    private static partial Regex WordStart();
}
