using Pelorin.AnimalTreatment;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>Switches music and sounds, and leads out of the level. Leaving costs a life once the player has made a move.</summary>
public sealed partial class PauseMenu : Component
{
    private const int NoLevel = -1;
    private const float SlideSeconds = 0.25f;

    private bool isShowing;
    private bool wantsToLeave;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static GameService Game => ServiceManager.GetService<GameService>();

    /// <summary>Its switches lie over a part of the board.</summary>
    public bool CoversBoard => holder.Active;

    public void Toggle()
    {
        isShowing = !isShowing;
        Slide();
    }

    public void Hide()
    {
        isShowing = false;
        Slide();
    }

    protected override void Started()
    {
        ShowSwitches();
        homeButton.Node.Active = !Account.FirstStart();
        var surroundings = ServiceManager.GetService<InterfaceService>();
        if (surroundings.HasNewIntroduction)
        {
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
        if (Game.PreGameHasBeenWon)
        {
            return;
        }

        if (Account.GetStartedLevel() == NoLevel)
        {
            Leave();
            return;
        }

        if (ServiceManager.GetService<AnimalTreatmentService>().WarnOfSurrender())
        {
            return;
        }

        Hide();
        wantsToLeave = false;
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
            CloseAnimationFinishedAction = LeaveIfWanted,
        });
    }

    private void LeaveIfWanted()
    {
        if (!wantsToLeave || Game.PreGameHasBeenWon)
        {
            return;
        }

        if (Account.GetStartedLevel() != NoLevel)
        {
            Account.SetStartedLevel(NoLevel);
            ServiceManager.GetService<PlayerLifeService>().LoseOne();
        }

        Leave();
    }

    private static void Leave() =>
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment, LoadingType.SceneChangeGameOver);

    private void Slide()
    {
        Runtime.Tweens.KillAll(this);
        holder.Active = true;
        var slide = holder.MoveAnchoredXTo(isShowing ? ShownX : HiddenX, SlideSeconds).SetTag(this).IgnoreTimeScale();
        slide.SetEase(isShowing ? Ease.OutBack : Ease.InQuad);
        if (!isShowing)
        {
            slide.AddComplete(() => holder.Active = false);
        }
    }
}
