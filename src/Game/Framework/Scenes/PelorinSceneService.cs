namespace Pelorin.Manager;

/// <summary>The one way from scene to scene.</summary>
public sealed class PelorinSceneService : Component, IService
{
    /// <summary>Every service has heard that the scene will change; those of the old scene leave now.</summary>
    public event Action? EventBeforeSceneChange;

    public void ChangeScene(string sceneName, LoadingType loadingType = LoadingType.SceneChange)
    {
        EventBeforeSceneChange?.Invoke();
        Runtime.Scenes.Load(sceneName);
    }
}
