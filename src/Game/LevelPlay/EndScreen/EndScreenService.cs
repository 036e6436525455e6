namespace Pelorin.BubbleMinigame;

public sealed class EndScreenService : Component, IService
{
    /// <summary>The player has seen what the level has brought.</summary>
    public event Action? OnSlideOutFinished;

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().OnGameWonAndConnectionsCleared += () =>
    {
        OnSlideOutFinished?.Invoke();
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
    };
}
