using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>Makes the whole game run faster: chains of powerups gather speed.</summary>
public sealed class TimeScaleService : Component, IService
{
    private Tween change;

    public event Action<float>? TimeScaleChangedAction;

    public void OnRegister() => ChangeTimeScale(1, callAction: true);

    public void OnUnRegister() => ChangeTimeScale(1, callAction: true);

    public void OnBeforeSceneChanged() => ChangeTimeScale(1, callAction: true);

    public void ChangeTimeScale(float timeScale, bool callAction)
    {
        change.Kill();
        SetTimeScale(timeScale, callAction);
    }

    /// <param name="duration">Real seconds.</param>
    public void ChangeTimeScale(float timeScale, float duration, bool callAction)
    {
        change.Kill();
        change = Tween.Between(Node, Clock.TimeScale, timeScale, duration, scale => SetTimeScale(scale, callAction))
            .SetEase(Ease.InQuad)
            .IgnoreTimeScale();
    }

    private void SetTimeScale(float timeScale, bool callAction)
    {
        Clock.TimeScale = timeScale;
        if (callAction)
        {
            TimeScaleChangedAction?.Invoke(timeScale);
        }
    }
}
