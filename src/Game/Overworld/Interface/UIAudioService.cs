/*
 * Passes the sounds for a finished level and a received star to PLAudioService on the SFX bus,
 * where only the star asks to be played once.
 */
namespace Pelorin.UI;

/// <summary>Sounds of success.</summary>
public sealed class UIAudioService : Component, IService
{
    public void PlayLevelFinishedSound() => Play(SoundEnum.MissionComplete, once: false);

    public void PlayStarRecievedSound() => Play(SoundEnum.StarReceive, once: true);

    private static void Play(SoundEnum sound, bool once) =>
        ServiceManager.GetService<PLAudioService>().Play(sound, SoundBus.SFX, volume: 1, playSoundEffectOnce: once);
}
