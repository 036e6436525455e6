namespace Pelorin.Manager;

/// <summary>How the change of a scene or room is covered.</summary>
public enum LoadingType
{
    AppStart = 0,

    /// <summary>Another room: the overlay covers it and opens again.</summary>
    Environment = 1,

    SceneChange = 2,

    SceneChangeGameOver = 3,

    /// <summary>Another room, where something else already covers the screen.</summary>
    NoFadeStart = 4,

    /// <summary>Another room, where something else will uncover the screen.</summary>
    NoFadeEnd = 5,
}
