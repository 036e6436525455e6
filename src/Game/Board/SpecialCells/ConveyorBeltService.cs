using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>The belts under the pieces, which move after every tapped group.</summary>
public sealed class ConveyorBeltService : Component, IService
{
    private const float DelayAfterTap = 0.5f;

    private Dictionary<BubblePosition, ConveyorBelt> belts = [];

    /// <summary>The belts have moved.</summary>
    public event Action? OnFinished;

    public bool BeltsMovedThisTurn => !Game.Playback.IsWaitingFor(BoardStage.MoveBelts);

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => belts = SpecialCell.PlaceAll<ConveyorBelt>(SpecialCellType.ConveyerBelt);

    public void OnAllRegistered()
    {
        Game.EventShown += Show;
        Game.StepShown += stage =>
        {
            if (stage == BoardStage.MoveBelts)
            {
                OnFinished?.Invoke();
            }
        };
    }

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.GroupTapped)
        {
            Game.Playback.Postpone(BoardStage.MoveBelts, Clock.Now + DelayAfterTap);
        }
        else if (happened.Kind == BoardEventKind.BeltsMoved)
        {
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ConveyorBeltTurning, SoundBus.Powerups, 0.55f, PitchState.Cents);
            foreach (var belt in belts.Values)
            {
                if (belt.Group == happened.Amount)
                {
                    belt.Activate();
                }
            }
        }
    }
}
