namespace Pelorin.BubbleMinigame;

/// <summary>Makes the whole game run faster: chains of powerups gather speed.</summary>
public sealed class TimeScaleService : Component, IService
{
    private Tween change;

    public void OnRegister() => ChangeTimeScale(1);

    public void OnUnRegister() => ChangeTimeScale(1);

    public void OnBeforeSceneChanged() => ChangeTimeScale(1);

    /// <param name="seconds">How long it takes to get there, for the player's clock; at once if left out.</param>
    public void ChangeTimeScale(float timeScale, float seconds = 0)
    {
        change.Kill();
        if (seconds > 0)
        {
            change = Tween.Between(Node, Clock.TimeScale, timeScale, seconds, scale => Clock.TimeScale = scale)
                .SetEase(Ease.InQuad)
                .IgnoreTimeScale();
        }
        else
        {
            Clock.TimeScale = timeScale;
        }
    }
}
