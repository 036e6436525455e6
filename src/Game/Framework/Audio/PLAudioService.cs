using Pelorin.Audio;

namespace Assets.Scripts.Audio;

public sealed class PLAudioService : Component, IService
{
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
    }

    /// <summary>Fades from the music that plays to another.</summary>
    public void ChangePlayingBGM(SoundEnum soundEnum)
    {
    }

    /// <summary>The player's switch for music.</summary>
    public void SetBGM(bool setActive)
    {
    }

    public void FadeOutBGMForStinger()
    {
    }
}
