using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The shelves that flower pots stand on.</summary>
public sealed class FlowerShelfService : Component, IService
{
    /// <summary>A pot has been turned and counts as collected.</summary>
    public event Action<FlowerPot>? OnFlowerPotGotDestroyed;

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.PotTurned && ServiceManager.GetService<BubbleService>().Find(happened.Piece) is FlowerPot pot)
        {
            OnFlowerPotGotDestroyed?.Invoke(pot);
        }
    };
}
