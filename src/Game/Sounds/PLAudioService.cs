/*
 * Starts sounds on a limited set of sources. Play and PlayLooped both go through Take, which finds
 * the clip and a free source or gives up silently. OnRegister has to come first, as it creates the
 * buses and sources; clips arrive later, once there is a network, and until then requests are
 * dropped. The other parts of the class share these clips and sources for music, and set the hush
 * that Take obeys.
 */
using System.Collections;

namespace Assets.Scripts.Audio;

/// <summary>Plays every sound of the game.</summary>
public sealed partial class PLAudioService : Component, IService, IUpdating
{
    private const float LoopFadeSeconds = 0.25f;

    /// <summary>
    /// About 4 percent up or down. The f matters: whole numbers would divide to 1 and 0.
    /// </summary>
    private static readonly float[] RandomPitchValues = [1, 25 / 24f, 23 / 24f];
    private static readonly float[] HalfStepPitch = [1, 1.093f, 1.17f];

    private readonly SoundClips clips = new();
    /// <summary>
    /// Loops that StopLooped can still end, oldest first; one sound may be listed more than once.
    /// </summary>
    private readonly List<(SoundEnum Sound, SoundSource Source)> loops = [];
    private BusSources sources = null!;

    public void OnRegister()
    {
        // BusSources looks the buses up in its constructor, so they must be added before it is
        // made.
        Runtime.Mixer.AddGameBuses();
        sources = new(Runtime.Mixer);
    }

    /// <summary>A game that may not be played makes no sound.</summary>
    public void OnAllRegistered()
    {
        // With a wrong version the clips are never loaded, so Take finds none and returns null.
        if (ServiceManager.GetService<UpdateService>().IsCorrectVersion())
        {
            Run(LoadOnceConnected());
        }
    }

    void IUpdating.Update() => sources.SilenceLateSpares(Clock.Now);

    /// <param name="volume">0 to 1.</param>
    /// <param name="frequencyDucking">The music steps back while it sounds.</param>
    /// <param name="playDelayed">Seconds.</param>
    /// <param name="playSoundEffectOnce">Not again before the last one has ended.</param>
    public void Play(
        SoundEnum sfx,
        SoundBus soundBus,
        float volume,
        PitchState pitchState = PitchState.None,
        bool frequencyDucking = false,
        float playDelayed = 0,
        bool playSoundEffectOnce = false)
    {
        if (Take(sfx, soundBus, volume) is not { Clip: { } clip } source)
        {
            return;
        }

        if (frequencyDucking)
        {
            DuckMusic(clip);
        }

        // The lock is tried first, so a repeat it refuses does not count towards the three starts
        // allowed per frame. Delayed sounds skip that count, as they don't start in this frame. A
        // refused source was never started and so stays free.
        if (playSoundEffectOnce && !clips.TryLock(sfx, Clock.RealNow) || playDelayed <= 0 && !clips.TryJoin(sfx, Clock.Frame))
        {
            return;
        }

        source.Pitch = PitchFor(pitchState);
        source.Play(playDelayed);
    }

    public void PlayUISound(SoundEnum soundEnum) =>
        Play(soundEnum, SoundBus.UI, ReturnVolume(soundEnum), playSoundEffectOnce: true);

    /// <summary>How loud a sound of the interface is played.</summary>
    public static float ReturnVolume(SoundEnum soundEnum) => soundEnum switch
    {
        SoundEnum.ButtonAccept => 0.85f,
        SoundEnum.ButtonDeny => 0.8f,
        SoundEnum.PopupButtons => 0.6f,
        SoundEnum.PopupOpen => 0.7f,
        _ => 1,
    };

    /// <summary>Plays until <see cref="StopLooped"/>.</summary>
    public void PlayLooped(SoundEnum sound, SoundBus bus, float volume)
    {
        if (Take(sound, bus, volume) is { } source)
        {
            loops.Add((sound, source));
            source.IsLooping = true;
            source.Play();
        }
    }

    public void StopLooped(SoundEnum sound)
    {
        var index = loops.FindIndex(loop => loop.Sound == sound);
        if (index >= 0)
        {
            var source = loops[index].Source;
            // Removed before the fade, so that a second call can't find this loop and the sound
            // can be started anew meanwhile.
            loops.RemoveAt(index);
            source.VolumeTo(Node, 0, LoopFadeSeconds).SetEase(Ease.Linear).AddComplete(source.Stop);
        }
    }

    /// <summary>Seconds; 0 for a sound that is not there.</summary>
    public float GetSoundEnumClipLength(SoundEnum soundEnum) => clips[soundEnum]?.LengthSeconds ?? 0;

    private IEnumerator LoadOnceConnected()
    {
        while (Runtime.Platform.Network.Reachability == Reachability.None)
        {
            yield return null;
        }

        clips.Load(Runtime.Platform.Assets, StartMusicThatWasMissing);
    }

    /// <summary>None if the sound is missing, may not be heard now, or if too many others play.</summary>
    private SoundSource? Take(SoundEnum sound, SoundBus bus, float volume)
    {
        var mayBeHeard = !isHushed || sound == SoundEnum.PayedRefill;
        // The source is asked for last, so that a hushed or missing sound doesn't take a spare
        // one.
        if (!mayBeHeard || clips[sound] is not { } clip || sources.Take(bus, Clock.Now) is not { } source)
        {
            return null;
        }

        source.Clip = clip;
        source.Volume = volume;
        return source;
    }

    private static float PitchFor(PitchState pitchState) => pitchState switch
    {
        PitchState.Cents => Runtime.Random.Pick(RandomPitchValues),
        PitchState.HalfStep => Runtime.Random.Pick(HalfStepPitch),
        _ => 1,
    };
}
