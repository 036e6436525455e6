namespace Pelorin.BubbleMinigame;

/// <summary>Soap takes over one more piece after every tapped group, which can be heard.</summary>
public sealed class SoapBubbleService : Component, IService
{
    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += static happened =>
    {
        if (happened.Kind == BoardEventKind.SoapSpread)
        {
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.BlockerSoapSpawn, SoundBus.Powerups, 0.55f);
        }
    };
}
