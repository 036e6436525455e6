namespace Assets.Scripts.Audio;

/// <summary>The music, which follows the player from place to place.</summary>
public sealed partial class PLAudioService
{
    private const float MusicFadeSeconds = 0.75f;
    private const float DuckedHertz = 1200;

    private static readonly Property<Mixer, float> MusicLowPass = SettingOf(MixerLayout.MusicLowPass);

    private SoundEnum? track;
    private Tween musicFade;
    private Tween ducking;

    private SoundSource Music => sources.Music;

    /// <summary>Fades from the music that plays to another.</summary>
    public void ChangePlayingBGM(SoundEnum soundEnum) => FadeMusic(0).AddComplete(() => ChangeTrack(soundEnum));

    public void ChangeTrack(SoundEnum soundEnum)
    {
        track = soundEnum;
        Music.Clip = clips[soundEnum];
        Music.IsLooping = true;
        Music.Volume = 0;
        Music.Play();
        FadeMusic(1);
    }

    /// <summary>Ends what plays. A change that is under way still brings its new music.</summary>
    public void StopBGM()
    {
        track = null;
        Music.Stop();
    }

    public void FadeOutBGMForStinger() => FadeMusic(0).AddComplete(StopBGM);

    private void PlayMusicOf(string scene)
    {
        if (scene == SceneNames.Environment)
        {
            ChangePlayingBGM(SoundEnum.Outside);
        }
        else if (scene == SceneNames.Minigame && Account.GetFirstVideoPlayed())
        {
            ChangePlayingBGM(SoundEnum.Puzzle);
        }
        else
        {
            StopBGM();
        }
    }

    /// <summary>The first scene may ask for its music before that is loaded.</summary>
    private void StartMusicThatWasMissing(SoundEnum loaded)
    {
        if (loaded == track && !Music.IsPlaying)
        {
            ChangeTrack(loaded);
        }
    }

    private Tween FadeMusic(float volume)
    {
        musicFade.Kill();
        return musicFade = Music.VolumeTo(Node, volume, MusicFadeSeconds).SetEase(Ease.Linear);
    }

    /// <summary>Takes the highs off the music, deepest in the middle of the clip.</summary>
    private void DuckMusic(SoundClip clip)
    {
        ducking.Kill();
        ducking = new Sequence(Node)
            .Append(Change(MusicLowPass, DuckedHertz, clip.LengthSeconds / 2))
            .Append(Change(MusicLowPass, MixerBus.OpenHertz, clip.LengthSeconds / 2));
    }
}
