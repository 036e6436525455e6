namespace Assets.Scripts.Audio;

/// <summary>How loud music and effects are: what the player has chosen, and what the board asks for.</summary>
public sealed partial class PLAudioService
{
    private const float LoweredDecibels = -3;

    private static readonly Property<Mixer, float> EffectsVolume = SettingOf(MixerLayout.EffectsVolume);
    private static readonly Property<Mixer, float> PowerupsVolume = SettingOf(MixerLayout.PowerupsVolume);

    private bool effectsAreOn = true;
    private bool isHushed;
    private Tween effectsFade;
    private Tween powerupsFade;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>The player's switch for music.</summary>
    public void SetBGM(bool setActive) => Runtime.Mixer.SetParameter(MixerLayout.MusicVolume, VolumeOf(setActive));

    /// <summary>The player's switch for all other sounds.</summary>
    public void SetSFX(bool setActive)
    {
        effectsAreOn = setActive;
        effectsFade.Kill();
        Runtime.Mixer.SetParameter(MixerLayout.EffectsVolume, VolumeOf(setActive));
        Runtime.Mixer.SetParameter(MixerLayout.InterfaceVolume, VolumeOf(setActive));
    }

    /// <summary>A level may be left in the middle of what lowers its sounds.</summary>
    public void OnBeforeSceneChanged()
    {
        isHushed = false;
        SetSFX(effectsAreOn);
        powerupsFade.Kill();
        Runtime.Mixer.SetParameter(MixerLayout.PowerupsVolume, 0);
    }

    public void OnAfterSceneChanged()
    {
        SetBGM(Account.GetSettingsBGMActive());
        SetSFX(Account.GetSettingsSFXActive());
        PlayMusicOf(Runtime.Scenes.Active.Name);
        ListenToBoard();
    }

    /// <summary>Called after each change of rooms too, so that the handlers must not pile up.</summary>
    private void ListenToBoard()
    {
        if (ServiceManager.FindService<PowerupService>() is { } powerups)
        {
            powerups.OnChainReactionActivated -= OnPowerupChainReaction;
            powerups.OnChainReactionActivated += OnPowerupChainReaction;
        }

        if (ServiceManager.FindService<BubbleService>() is { } bubbles)
        {
            bubbles.OnBoughtRefilledActive -= OnBoughtRefilledActive;
            bubbles.OnBoughtRefilledActive += OnBoughtRefilledActive;
        }
    }

    /// <summary>Long chains would be tiring at full volume.</summary>
    internal void OnPowerupChainReaction(bool active)
    {
        powerupsFade.Kill();
        powerupsFade = active
            ? Change(PowerupsVolume, LoweredDecibels, 1.5f).SetDelay(0.5f)
            : Change(PowerupsVolume, 0, 2.5f);
    }

    /// <summary>The board is cleared and filled again with only one sound.</summary>
    internal void OnBoughtRefilledActive(bool active)
    {
        isHushed = active;
        if (effectsAreOn)
        {
            effectsFade.Kill();
            effectsFade = active
                ? Change(EffectsVolume, LoweredDecibels, 0.25f)
                : Change(EffectsVolume, 0, 0.25f).SetDelay(2);
        }
    }

    private static float VolumeOf(bool isOn) => isOn ? 0 : MixerBus.SilentDecibels;

    private static Property<Mixer, float> SettingOf(string parameter) => new(
        mixer => mixer.GetParameter(parameter), (mixer, value) => mixer.SetParameter(parameter, value));

    private Tween Change(Property<Mixer, float> setting, float value, float seconds) =>
        Tween.To(Node, Runtime.Mixer, setting, value, seconds).SetEase(Ease.Linear);
}
