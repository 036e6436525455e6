/*
 * Keeps the belts of the current level by cell and turns board events into their movement on
 * screen. The rules decide when belts move; here a tap only delays that stage, and the later event
 * starts the animation.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The belts under the pieces, which move after every tapped group.</summary>
public sealed partial class ConveyorBeltService : Component, IService
{
    private const float DelayAfterTap = 0.5f;

    private Dictionary<BubblePosition, ConveyorBelt> belts = [];

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnRegister() => ServiceManager.GetService<LevelService>().OnFinishedLevelCreation +=
        () => belts = SpecialCell.PlaceAll<ConveyorBelt>(SpecialCellType.ConveyerBelt);

    public void OnAllRegistered() => Game.EventShown += Show;

    private void Show(BoardEvent happened)
    {
        if (happened.Kind == BoardEventKind.GroupTapped)
        {
            // Holds the belt stage back until half a second after the tap is shown.
            Game.Playback.Postpone(BoardStage.MoveBelts, Clock.Now + DelayAfterTap);
        }
        else if (happened.Kind == BoardEventKind.BeltsMoved)
        {
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ConveyorBeltTurning, SoundBus.Powerups, 0.55f, PitchState.Cents);
            foreach (var belt in belts.Values)
            {
                // The event's amount carries the group number, so belts of other groups stand
                // still.
                if (belt.Group == happened.Amount)
                {
                    belt.Activate();
                }
            }
        }
    }
}
