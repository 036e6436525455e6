using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The carpet under the pieces, which the player spreads.</summary>
public sealed class CarpetCellService : Component, IService
{
    /// <summary>Carpet has been laid on that cell.</summary>
    public event Action<BubblePosition>? CarpetGotActivated;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnRegister() =>
        ServiceManager.GetService<LevelService>().OnFinishedLevelCreation += () => SpecialCell.PlaceAll<Carpet>(SpecialCellType.Carpet);

    public void OnAllRegistered() => Game.EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.CarpetLaid)
        {
            SpecialCell.Place(happened.To, new(SpecialCellType.Carpet, 0, 0), new Carpet()).Activate();
            CarpetGotActivated?.Invoke(happened.To);
        }
    };

    public bool HasActiveCarpetCellAtPosition(BubblePosition position) => Game.Play.Carpets.HasActiveCarpetCellAtPosition(position);
}
