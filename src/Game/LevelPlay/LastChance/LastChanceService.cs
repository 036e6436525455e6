using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Before a level is lost, the player has a few seconds to take a booster in hand.</summary>
public sealed partial class LastChanceService : Component, IService
{
    private float secondsLeft;
    private bool isRunning;
    private BoosterType lastClick;
    private Routine? countdown;
    private Action? expired;

    /// <summary>The level is saved once the player has used a booster.</summary>
    public bool LastChancePending { get; private set; }

    private static BoosterService Boosters => ServiceManager.GetService<BoosterService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static AvatarService Avatar => ServiceManager.GetService<AvatarService>();

    private static float Duration => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().LastChanceDurationSeconds;

    public void OnAllRegistered()
    {
        Boosters.BoosterSelected += RegisterClick;
        Boosters.BoosterUsed += EndOffer;
        Boosters.BoosterAmountChangedAction += (_, _) => TakeBought();
        Popups.PopupOpening += Pause;
        Popups.PopupClosed += GoOn;
    }

    public void OnUnRegister()
    {
        Popups.PopupOpening -= Pause;
        Popups.PopupClosed -= GoOn;
        LetClockRun(false);
        Node.Destroy();
    }

    /// <param name="onTimerExpired">What comes when the player lets the time run out.</param>
    public void Show(Action onTimerExpired)
    {
        expired = onTimerExpired;
        LastChancePending = true;
        secondsLeft = Duration;
        if (Boosters.AnyBoosterSelected)
        {
            // Taken by a key, which reaches it also in the dark.
            Avatar.StartReappearAnimation();
            return;
        }

        shade.Alpha = EffectTextService.OverlayAlpha;
        ShowAgain();
    }

    private void ShowAgain()
    {
        lastClick = BoosterType.None;
        panel.Active = true;
        countdown = Run(OpenAndCountDown());
    }

    private IEnumerator OpenAndCountDown()
    {
        yield return Open();
        LetClockRun(!Popups.HasOpenOrPendingPopups());
        while (panel.Active && secondsLeft > 0)
        {
            yield return null;
            if (isRunning)
            {
                secondsLeft -= Clock.Delta;
                ShowTime(secondsLeft / Duration);
            }
        }

        if (panel.Active && secondsLeft <= 0)
        {
            yield return Close();
            Expire();
        }
    }

    /// <summary>Unless the player has taken a booster in the very last moment.</summary>
    private void Expire()
    {
        if (LastChancePending && !Boosters.AnyBoosterSelected)
        {
            LastChancePending = false;
            expired?.Invoke();
            ShadeTo(0);
        }
    }

    /// <summary>
    /// A booster in hand needs the board, so the panel makes way. One that was put back without being used brings it back.
    /// </summary>
    private void RegisterClick(BoosterType type)
    {
        if (!LastChancePending)
        {
            return;
        }

        if (type != BoosterType.None && panel.Active)
        {
            Run(MakeWay());
            Avatar.StartReappearAnimation();
        }
        else if (type == BoosterType.None && !panel.Active)
        {
            ShowAgain();
        }
    }

    /// <summary>The player looks for more boosters: time stands still.</summary>
    private void Pause(PopupBase popup)
    {
        if (panel.Active)
        {
            LetClockRun(false);
        }
    }

    private void GoOn(PopupBase popup)
    {
        if (panel.Active && LastChancePending && !Popups.HasOpenOrPendingPopups())
        {
            LetClockRun(true);
            TakeBought();
        }
    }

    /// <summary>What has just been bought is taken in hand at once. Some stores bring it only after their last popup has closed.</summary>
    private void TakeBought()
    {
        if (isRunning && lastClick != BoosterType.None && Boosters.GetAvailableCount(lastClick) > 0)
        {
            buttons.First(button => button.BoosterType == lastClick).PressButton();
        }
    }

    private void LetClockRun(bool runs)
    {
        if (isRunning == runs)
        {
            return;
        }

        isRunning = glow.Active = runs;
        if (runs)
        {
            Audio.PlayLooped(SoundEnum.ClockTickingCountDown, SoundBus.UI, 1);
        }
        else
        {
            Audio.StopLooped(SoundEnum.ClockTickingCountDown);
        }
    }

    private void EndOffer(BoosterType used)
    {
        LastChancePending = false;
        lastClick = BoosterType.None;
    }
}
