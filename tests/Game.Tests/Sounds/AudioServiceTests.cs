/*
 * Plays sounds through the audio service and judges them by what the mixer really renders. The
 * constructor starts a game with Tones as its sounds, whose known peak lets a test tell how many
 * sounds are heard and how loud. It waits until the clips are loaded and stops the music, so that
 * silence is exactly zero. Peak renders a piece of the output, while stepping the game moves fades
 * and ends sounds.
 */
namespace Pelorin.Tests.Sounds;

public sealed class AudioServiceTests
{
    private readonly StartedGame game;
    private readonly PLAudioService audio;

    public AudioServiceTests()
    {
        // Tones must be added while the game starts, before anything asks for a sound.
        game = new(() => Runtime.Current.Platform.Assets.Add(new Tones()));
        game.StepUntil(() => ServiceManager.HasService<PLAudioService>());
        audio = StartedGame.Get<PLAudioService>();
        game.StepUntil(() => StartedGame.Get<PlayerAccountService>().IsInitialized);
        StartedGame.Get<PlayerAccountService>().SetFirstVideoPlayed(true);
        // A length above zero means that the clip has loaded. Before that, a test would measure
        // silence for the wrong reason.
        game.StepUntil(() => audio.GetSoundEnumClipLength(SoundEnum.BubbleDestroyFour) > 0);
        game.StepSeconds(2);
        audio.StopBGM();
    }

    private Mixer Mixer => game.Runtime.Mixer;

    [Fact]
    public void WhatThePlayerHasSwitchedOffIsSilentAtOnceAndStaysSo()
    {
        audio.PlayLooped(SoundEnum.Win, SoundBus.SFX, 1);
        audio.PlayLooped(SoundEnum.Buy, SoundBus.UI, 1);
        Assert.InRange(Peak(), 0.5f, 1);

        audio.SetSFX(false);
        Assert.Equal(0, Peak());

        // Switched on again first, so that the silence below can come only from the saved
        // settings, which the change of scene applies.
        audio.SetSFX(true);
        StartedGame.Get<PlayerAccountService>().SetSettingsSFXActive(false);
        StartedGame.Get<PlayerAccountService>().SetSettingsBGMActive(false);
        ServiceManager.OnAfterSceneChanged();
        audio.ChangeTrack(SoundEnum.Puzzle);
        game.StepSeconds(1);
        Assert.Equal(0, Peak());
    }

    [Fact]
    public void MusicFollowsThePlayerWithFades()
    {
        // With the effects off, the peak belongs to the music alone. The change of scene starts it
        // again after the constructor has stopped it.
        StartedGame.Get<PlayerAccountService>().SetSettingsSFXActive(false);
        ServiceManager.OnAfterSceneChanged();
        game.StepSeconds(1.6);
        Assert.Equal(0.3f, Peak(), 0.01f);

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepUntil(() => game.SceneName == SceneNames.Environment);
        game.StepSeconds(0.35);
        // In the middle of the fade the level lies below both 0.3 and the 0.2 it settles at.
        Assert.InRange(Peak(), 0.05f, 0.25f);
        game.StepSeconds(1.4);
        Assert.Equal(0.2f, Peak(), 0.01f);

        audio.FadeOutBGMForStinger();
        game.StepSeconds(0.8);
        Assert.Equal(0, Peak());
    }

    [Fact]
    public void ThereIsMusicOnceTheNetworkHasComeAfterTheStart()
    {
        // Needs a game of its own, because the network must be missing from the very start.
        var late = new StartedGame(() =>
        {
            Runtime.Current.Platform.Assets.Add(new Tones());
            Runtime.Current.Platform.Network.Override = Reachability.None;
        });
        late.StepUntil(() => late.SceneName == SceneNames.Minigame);
        late.Runtime.Platform.Network.Override = Reachability.LocalNetwork;
        // Waiting for the clip is itself the check: it can load only after the network has come
        // back.
        late.StepUntil(() => StartedGame.Get<PLAudioService>().GetSoundEnumClipLength(SoundEnum.Inside) > 0);
    }

    [Fact]
    public void ASoundThatPlaysOnlyOnceWaitsForItsOwnEnd()
    {
        audio.Play(SoundEnum.CoinPuzzle, SoundBus.Puzzle, 1, playSoundEffectOnce: true);
        // The second call is ignored although it names another bus, so the peak is that of one
        // sound and not of two.
        audio.Play(SoundEnum.CoinPuzzle, SoundBus.SFX, 1, playSoundEffectOnce: true);
        Assert.Equal(Tones.EffectPeak, Peak(), 0.01f);

        game.StepSeconds(1.1);
        Assert.Equal(0, Peak());
        audio.Play(SoundEnum.CoinPuzzle, SoundBus.SFX, 1, playSoundEffectOnce: true);
        Assert.Equal(Tones.EffectPeak, Peak(), 0.01f);
    }

    [Fact]
    public void ALargePopMakesNeitherGarbageNorAnOverload()
    {
        // The first round fills whatever is created on first use, so it isn't measured.
        Pop();
        game.StepSeconds(2);
        var garbage = new List<long>(3);
        for (var i = 0; i < 3; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Pop();
            garbage.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            game.StepSeconds(2);
        }

        // The runtime itself makes a little now and then.
        Assert.Equal(0, garbage.Min());
        Pop();
        // Many sounds together are loud but stay within 1, the limit of the output.
        Assert.InRange(Peak(), 0.5f, 1);
        game.StepSeconds(1.3);
        Assert.Equal(0, Peak());

        void Pop()
        {
            for (var sound = SoundEnum.BlockerCrystalDestroy; sound <= SoundEnum.Buy; sound++)
            {
                audio.Play(sound, SoundBus.Blocker, 1, PitchState.Cents, frequencyDucking: true);
            }
        }
    }

    /// <summary>They would drown everything else.</summary>
    [Fact]
    public void OfManyEqualSoundsAtOnceAFewAreHeard()
    {
        // Thirty sounds at 0.1 would add up to 3 times the peak of one. Only three are heard,
        // which gives 0.3 times that peak, and the low volume keeps the sum well below the limit.
        for (var i = 0; i < 30; i++)
        {
            audio.Play(SoundEnum.BlockerDestroy, SoundBus.Blocker, 0.1f);
        }

        Assert.Equal(3 * 0.1f * Tones.EffectPeak, Peak(), 0.01f);
    }

    [Fact]
    public void AButtonThatItsClickSwitchesOffDoesNotSoundRefused()
    {
        game.Runtime.Platform.Network.Override = Reachability.None;
        StartedGame.Get<PLPopupService>().OpenPopup<ConnectionErrorPopup>();
        game.StepSeconds(3);
        var retry = StartedGame.Get<PLPopupService>().Get<ConnectionErrorPopup>()!.Node.GetAllInChildren<PLButton>().First(button => button.IsMainChoice);
        game.Click(retry);
        Assert.False(retry.Button.Interactable);
        // Exactly the volume of the accepting sound. A refusal on top would raise the peak, though
        // the button is already off when the click ends.
        Assert.Equal(PLAudioService.ReturnVolume(SoundEnum.ButtonAccept) * Tones.EffectPeak, Peak(), 0.005f);

        // The second half of a double click.
        game.Click(retry);
        Assert.Equal(PLAudioService.ReturnVolume(SoundEnum.ButtonAccept) * Tones.EffectPeak, Peak(), 0.005f);
    }

    [Fact]
    public void TheSwitchThatBringsTheSoundsBackIsHeard()
    {
        audio.SetSFX(false);
        // Both the service and the saved setting are off, so that the popup opens with its switch
        // off and the click turns it on.
        StartedGame.Get<PlayerAccountService>().SetSettingsSFXActive(false);
        StartedGame.Get<PLPopupService>().OpenPopup<SettingsPopup>();
        game.StepSeconds(3);
        game.Click(StartedGame.Get<PLPopupService>().Get<SettingsPopup>()!.Node.GetAllInChildren<Toggle>()[1]);
        Assert.Equal(PLAudioService.ReturnVolume(SoundEnum.ButtonAccept) * Tones.EffectPeak, Peak(), 0.005f);
    }

    [Fact]
    public void ALoopEndsAndItsSourceForgetsIt()
    {
        audio.PlayLooped(SoundEnum.ClockTickingCountDown, SoundBus.UI, 1);
        game.StepSeconds(3);
        Assert.NotEqual(0, Peak());

        // Stopping a loop that isn't playing must do no harm to the one that is.
        audio.StopLooped(SoundEnum.Win);
        audio.StopLooped(SoundEnum.ClockTickingCountDown);
        game.StepSeconds(0.3);
        Assert.Equal(0, Peak());

        // An ordinary sound after the loop must end by itself. If its source still looped, it
        // would be heard after 1.1 seconds.
        audio.Play(SoundEnum.Buy, SoundBus.UI, 1);
        Assert.Equal(Tones.EffectPeak, Peak(), 0.01f);
        game.StepSeconds(1.1);
        Assert.Equal(0, Peak());
    }

    [Fact]
    public void TheMusicStepsBackForAnEffect()
    {
        audio.Play(SoundEnum.DynamitePop, SoundBus.Powerups, 1, frequencyDucking: true);

        game.StepSeconds(0.5);
        // The effect dulls the music by lowering its low-pass filter, which must be fully open
        // again 1.1 seconds after the start.
        Assert.InRange(Mixer.GetParameter(MixerLayout.MusicLowPass), 1000, 2000);
        game.StepSeconds(0.6);
        Assert.Equal(MixerBus.OpenHertz, Mixer.GetParameter(MixerLayout.MusicLowPass));
    }

    [Fact]
    public void WhatALevelLowersComesBackWithTheNextSceneAndNeverAgainstTheSwitch()
    {
        audio.OnBoughtRefilledActive(true);
        audio.OnPowerupChainReaction(true);
        game.StepSeconds(2.1);
        audio.Play(SoundEnum.Win, SoundBus.SFX, 1);
        Assert.Equal(0, Peak());
        Assert.Equal((-3, -3), (Mixer.GetParameter(MixerLayout.EffectsVolume), Mixer.GetParameter(MixerLayout.PowerupsVolume)));

        // The change of scene resets both volumes at once, without a step and without the matching
        // calls with false.
        ServiceManager.OnBeforeSceneChanged();
        audio.Play(SoundEnum.Win, SoundBus.SFX, 1);
        Assert.Equal(Tones.EffectPeak, Peak(), 0.01f);
        Assert.Equal((0, 0), (Mixer.GetParameter(MixerLayout.EffectsVolume), Mixer.GetParameter(MixerLayout.PowerupsVolume)));

        audio.OnBoughtRefilledActive(true);
        // Ending the lowered state starts a return to normal volume. The switch comes right after
        // it, and the return must not lift the effects out of silence.
        audio.OnBoughtRefilledActive(false);
        audio.SetSFX(false);
        game.StepSeconds(3);
        Assert.Equal(MixerBus.SilentDecibels, Mixer.GetParameter(MixerLayout.EffectsVolume));
    }

    /// <summary>The peak of a tenth of a second, when all volumes have come to rest.</summary>
    private float Peak()
    {
        // Two values for each point in time, so at a rate of 48000 the buffer holds 9600.
        var samples = new float[Mixer.SampleRate / 10 * 2];
        Mixer.Render(samples);
        // Overwrites the first piece, in which volumes may still be gliding. Each call therefore
        // uses up two tenths of a second of sound.
        Mixer.Render(samples);
        return samples.Max(Math.Abs);
    }
}
