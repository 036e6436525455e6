namespace Pelorin.BubbleMinigame;

public sealed class EffectTextService : Component, IService
{
    /// <summary>The text that announces new pieces is over, or there was none: they may come.</summary>
    public event Action? OnEffectTextRefillAnimationDone;

    public void OnAllRegistered() =>
        ServiceManager.GetService<GameService>().OnRefillDetected += () => OnEffectTextRefillAnimationDone?.Invoke();
}
