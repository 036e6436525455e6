using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The cells that multiply what pops on them.</summary>
public sealed class MultiplierCellService : Component, IService
{
    private Dictionary<BubblePosition, Multiplier> cells = [];

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => cells = SpecialCell.PlaceAll<Multiplier>(SpecialCellType.Multiplicator);

    public bool HasActiveMultiplierCellAtPosition(BubblePosition position) => cells.ContainsKey(position);

    public Multiplier? GetMultiplierAtPosition(BubblePosition position) => cells.GetValueOrDefault(position);
}
