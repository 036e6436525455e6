namespace Pelorin.BubbleMinigame;

/// <summary>The carpet under the pieces, which the player spreads.</summary>
public sealed class CarpetCellService : Component, IService
{
    private Dictionary<BubblePosition, Carpet> carpets = [];

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => carpets = SpecialCell.PlaceAll<Carpet>(SpecialCellType.Carpet);

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.CarpetLaid)
        {
            carpets[happened.To] = SpecialCell.Place(happened.To, new(SpecialCellType.Carpet, 0, 0), new Carpet());
            carpets[happened.To].Activate();
        }
    };

    /// <summary>How many of its pieces lie on carpet that the player can see.</summary>
    public int NumberOfActiveCarpetCellsInConnection(BubbleConnection connection) =>
        connection.ConnectionBubbles.Count(bubble => carpets.ContainsKey(bubble.Position));
}
