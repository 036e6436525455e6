namespace Pelorin.BubbleMinigame;

/// <summary>The cells that multiply what pops on them.</summary>
public sealed class MultiplierCellService : Component, IService
{
    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        static () => SpecialCell.PlaceAll<Multiplier>(SpecialCellType.Multiplicator);
}
