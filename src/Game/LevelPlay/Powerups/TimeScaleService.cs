namespace Pelorin.BubbleMinigame;

/// <summary>Makes the whole game run faster: chains of powerups gather speed.</summary>
public sealed class TimeScaleService : Component, IService
{
    public void OnRegister() => ChangeTimeScale(1);

    public void OnUnRegister() => ChangeTimeScale(1);

    public void OnBeforeSceneChanged() => ChangeTimeScale(1);

    public void ChangeTimeScale(float timeScale) => Clock.TimeScale = timeScale;
}
