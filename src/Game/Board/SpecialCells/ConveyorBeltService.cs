using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The belts under the pieces.</summary>
public sealed class ConveyorBeltService : Component, IService
{
    /// <summary>The belts have moved, and what that made fall has landed.</summary>
    public event Action? OnFinished;

    public bool BeltsMovedThisTurn => !Game.Playback.IsWaitingFor(BoardStage.MoveBelts);

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnAllRegistered() => Game.StepShown += stage =>
    {
        if (stage == BoardStage.MoveBelts)
        {
            OnFinished?.Invoke();
        }
    };
}
