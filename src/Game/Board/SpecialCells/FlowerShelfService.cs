/*
 * Keeps the current level's shelves by position and lets them follow the board's events. A
 * finished level creation replaces the whole dictionary. From then on PotTurned opens the shelf
 * and its pot, and ShelfCleared plays the shelf's end.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The shelves that flower pots stand on.</summary>
public sealed class FlowerShelfService : Component, IService
{
    private Dictionary<BubblePosition, FlowerShelf> shelves = [];

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => shelves = SpecialCell.PlaceAll<FlowerShelf>(SpecialCellType.FlowerShelf);

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += Show;

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.PotTurned)
        {
            shelves.GetValueOrDefault(happened.To)?.Activate();
            (ServiceManager.GetService<BubbleService>().Find(happened.Piece) as FlowerPot)?.Activate();
        }
        else if (happened.Kind == BoardEventKind.ShelfCleared && shelves.Remove(happened.To, out var shelf))
        {
            // Remove has already taken it out, so a repeated event finds nothing.
            shelf.PlayEndAnimation();
        }
    }
}
