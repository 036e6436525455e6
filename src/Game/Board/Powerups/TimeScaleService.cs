namespace Pelorin.BubbleMinigame;

/// <summary>Makes the whole game run faster: chains of powerups gather speed.</summary>
public sealed class TimeScaleService : Component, IService
{
    private Tween change;
    private float slowest = 1;

    public void OnRegister() => Hurry(1);

    public void OnUnRegister() => Hurry(1);

    public void OnBeforeSceneChanged() => Hurry(1);

    /// <summary>From now on nothing runs slower than that.</summary>
    public void Hurry(float timeScale)
    {
        slowest = timeScale;
        ChangeTimeScale(timeScale);
    }

    /// <param name="seconds">How long it takes to get there, for the player's clock; at once if left out.</param>
    public void ChangeTimeScale(float timeScale, float seconds = 0)
    {
        change.Kill();
        timeScale = Math.Max(timeScale, slowest);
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
