using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The carpet under the pieces, which the player spreads.</summary>
public sealed class CarpetCellService : Component, IService
{
    public void OnRegister() =>
        ServiceManager.GetService<LevelService>().OnFinishedLevelCreation += () => SpecialCell.PlaceAll<Carpet>(SpecialCellType.Carpet);

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += static happened =>
    {
        if (happened.Kind == BoardEventKind.CarpetLaid)
        {
            SpecialCell.Place(happened.To, new(SpecialCellType.Carpet, 0, 0), new Carpet()).Activate();
        }
    };
}
