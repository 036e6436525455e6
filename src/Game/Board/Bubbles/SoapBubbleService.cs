using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>Soap takes over one more piece after every tapped group.</summary>
public sealed class SoapBubbleService : Component, IService
{
    /// <summary>True while no spread is due.</summary>
    public bool SoapBubbleSpawned { get; private set; } = true;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnAllRegistered()
    {
        if (ServiceManager.GetService<LevelService>().ContainsType(BubbleType.SoapBubble))
        {
            Game.EventShown += Show;
        }
    }

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.GroupTapped)
        {
            SoapBubbleSpawned = false;
        }
        else if (happened.Kind == BoardEventKind.SoapSpread)
        {
            SoapBubbleSpawned = true;
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.BlockerSoapSpawn, SoundBus.Powerups, 0.55f);
        }
    }
}
