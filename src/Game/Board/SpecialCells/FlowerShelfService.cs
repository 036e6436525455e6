using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The shelves that flower pots stand on.</summary>
public sealed class FlowerShelfService : Component, IService
{
    private Dictionary<BubblePosition, FlowerShelf> shelves = [];

    /// <summary>A pot has been turned and counts as collected.</summary>
    public event Action<FlowerPot>? OnFlowerPotGotDestroyed;

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => shelves = SpecialCell.PlaceAll<FlowerShelf>(SpecialCellType.FlowerShelf);

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += Show;

    public bool HasActiveSpecialCellAtPosition(BubblePosition position) => shelves.GetValueOrDefault(position) is { IsActivated: true };

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.PotTurned)
        {
            shelves.GetValueOrDefault(happened.To)?.Activate();
            if (ServiceManager.GetService<BubbleService>().Find(happened.Piece) is FlowerPot pot)
            {
                pot.Activate();
                OnFlowerPotGotDestroyed?.Invoke(pot);
            }
        }
        else if (happened.Kind == BoardEventKind.ShelfCleared && shelves.Remove(happened.To, out var shelf))
        {
            shelf.PlayEndAnimation();
        }
    }
}
