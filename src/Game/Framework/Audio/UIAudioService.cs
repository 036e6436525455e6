namespace Pelorin.UI;

public sealed class UIAudioService : Component, IService
{
    /// <summary>Something that takes several levels is done.</summary>
    public void PlayLevelFinishedSound() =>
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.MissionComplete, SoundBus.SFX, volume: 1);
}
