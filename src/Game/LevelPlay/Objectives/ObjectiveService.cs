using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

public sealed class ObjectiveService : Component, IService
{
    private static GameService Game => ServiceManager.GetService<GameService>();

    /// <summary>No icon flies yet, so each has arrived at once.</summary>
    public void OnAllRegistered() => Game.EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.Collected)
        {
            Game.ReportIconArrived(happened.Amount);
        }
    };
}
