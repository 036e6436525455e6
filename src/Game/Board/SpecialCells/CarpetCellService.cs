using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The carpet under the pieces.</summary>
public sealed class CarpetCellService : Component, IService
{
    /// <summary>Carpet has been laid on that cell.</summary>
    public event Action<BubblePosition>? CarpetGotActivated;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnAllRegistered() => Game.EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.CarpetLaid)
        {
            CarpetGotActivated?.Invoke(happened.To);
        }
    };

    public bool HasActiveCarpetCellAtPosition(BubblePosition position) => Game.Play.Carpets.HasActiveCarpetCellAtPosition(position);
}
