using Pelorin.Audio;

namespace Assets.Scripts.Audio;

public sealed class PLAudioService : Component, IService
{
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
