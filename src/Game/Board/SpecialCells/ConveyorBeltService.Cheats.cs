namespace Pelorin.BubbleMinigame;

/// <summary>One step of all belts, without a tap.</summary>
public sealed partial class ConveyorBeltService
{
    [Cheat(ClosePopup = true)]
    public void CheatMoveBelts() => ServiceManager.GetService<GameService>().MoveBelts();
}
