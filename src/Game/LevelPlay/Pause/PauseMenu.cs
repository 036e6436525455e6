/*
 * Opens and closes the pause panel, flips the audio settings and handles the way out. Toggle and
 * Hide only set isShowing and leave the animation to Unfold. Each switch stores the new setting,
 * applies it to the audio service and then redraws the icons from what was stored. The home button
 * passes several checks before it asks the player, and the level is abandoned only after that
 * popup has closed.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Switches music and sounds, and leads out of the level. Leaving costs a life once the player has made a move.</summary>
public sealed partial class PauseMenu : Component
{
    private const float OpenSeconds = 0.25f;
    private const float CloseSeconds = 0.15f;

    private bool isShowing;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void Toggle()
    {
        isShowing = !isShowing;
        Unfold();
    }

    public void Hide()
    {
        isShowing = false;
        Unfold();
    }

    protected override void Started()
    {
        ShowSwitches();
        LayOut(withHome: !Account.FirstStart());
        var surroundings = ServiceManager.GetService<InterfaceService>();
        if (surroundings.HasNewIntroduction)
        {
            // No pause while an introduction is new; closing the tutorial popup gives the button
            // back.
            pauseButton.Interactable = false;
            surroundings.OnTutorialPopupClosed += () => pauseButton.Interactable = true;
        }
    }

    private void ToggleBGM()
    {
        var isOn = !Account.GetSettingsBGMActive();
        Account.SetSettingsBGMActive(isOn);
        Audio.SetBGM(isOn);
        ShowSwitches();
    }

    private void ToggleSFX()
    {
        var isOn = !Account.GetSettingsSFXActive();
        Account.SetSettingsSFXActive(isOn);
        Audio.SetSFX(isOn);
        ShowSwitches();
    }

    /// <summary>A level that is all but won can't be given up by mistake.</summary>
    private void OnHomeButtonPressed()
    {
        if (Game.IsAllButWon)
        {
            return;
        }

        // With no started level, or in a custom level with a tool, the player goes home at once,
        // unasked.
        if (Account.GetStartedLevel() == PlayerAccountService.NoLevel || CustomLevel.Current.Tool != null)
        {
            LostLevel.GoHome();
            return;
        }

        if (ServiceManager.GetService<AnimalTreatmentService>().WarnOfSurrender())
        {
            return;
        }

        Hide();
        // The popup's buttons only note the answer here. It is read when the closing animation
        // ends, and stays false if neither action has run.
        var wantsToLeave = false;
        ServiceManager.GetService<PLPopupService>().OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
        {
            DogHeadType = DogHeadType.Sad,
            HeaderText = LocaUtilities.GetTranslation("popup_pause_title"),
            ContentText = LocaUtilities.GetTranslation("popup_pause_content"),
            AllowText = LocaUtilities.GetTranslation("popup_pause_allow_button"),
            CancelText = LocaUtilities.GetTranslation("popup_pause_cancel_button"),
            Icon = "Heart",
            AllowAction = () => wantsToLeave = false,
            CancelAction = () => wantsToLeave = true,
            CloseAnimationFinishedAction = () =>
            {
                if (wantsToLeave)
                {
                    LostLevel.Abandon();
                }
            },
        });
    }

    private void Unfold()
    {
        // After a quick second tap the earlier tween may still be running. It carries this menu as
        // its tag and is stopped before it can work against the new one.
        Runtime.Tweens.KillAll(this);
        holder.Active = true;
        var (size, seconds, ease) = isShowing ? (1, OpenSeconds, Ease.OutBack) : (0, CloseSeconds, Ease.InQuad);
        // Ignores the time scale, so that the speed set by TimeScaleService doesn't reach the
        // menu. When closing, the holder stays active until it has shrunk.
        holder.ScaleTo(size, seconds).SetEase(ease).SetTag(this).IgnoreTimeScale().AddComplete(() => holder.Active = isShowing);
    }
}
