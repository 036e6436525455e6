namespace Pelorin.Manager;

/// <summary>
/// Counts the player's time. The way through the game is that of <see cref="PelorinSceneService"/>: for this service the player
/// never leaves the core.
/// </summary>
public sealed class PLLocationService : GenericGameLocationService<PLLocation>
{
    protected override PLLocation ValueCore => PLLocation.Core;

    protected override PLLocation DefaultLocation => PLLocation.InGameEditor;

    protected override string CoreSceneName => SceneNames.Loading;

    public static PLLocation GetLocation(string? sceneName) => sceneName switch
    {
        SceneNames.Environment => PLLocation.Environment,
        SceneNames.Minigame => PLLocation.Minigame,
        SceneNames.Editor => PLLocation.InGameEditor,
        SceneNames.LevelEditor => PLLocation.LevelEditor,
        _ => PLLocation.Core,
    };

    protected override string GetSceneName(PLLocation location) => location switch
    {
        PLLocation.Environment => SceneNames.Environment,
        PLLocation.Minigame => SceneNames.Minigame,
        PLLocation.InGameEditor => SceneNames.Editor,
        PLLocation.LevelEditor => SceneNames.LevelEditor,
        _ => SceneNames.Loading,
    };

    protected override LocationController CreateController(PLLocation location) => new PLLocationController(location);
}
