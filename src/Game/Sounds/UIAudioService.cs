/*
 * Plays two sounds of success on the effects bus at full volume, where the star's, unlike the
 * other, can't overlap itself.
 */
namespace Pelorin.UI;

public sealed class UIAudioService : Component, IService
{
    /// <summary>Something that takes several levels is done.</summary>
    public void PlayLevelFinishedSound() =>
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.MissionComplete, SoundBus.SFX, volume: 1);

    public void PlayStarRecievedSound() => ServiceManager.GetService<PLAudioService>().Play(
        SoundEnum.StarReceive, SoundBus.SFX, volume: 1, playSoundEffectOnce: true);
}
