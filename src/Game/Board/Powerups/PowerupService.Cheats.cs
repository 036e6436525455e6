namespace Pelorin.BubbleMinigame;

/// <summary>The powerups that can be chosen before a level, in the middle of it.</summary>
public sealed partial class PowerupService
{
    [Cheat(ClosePopup = true)]
    public void CheatCreateStartPowerups()
    {
        Account.ActiveStartPopupPowerups =
            [StartPopupPowerupType.Dynamite, StartPopupPowerupType.CrossColorChangerAndColorBomb, StartPopupPowerupType.ColorBang];
        CreateStartPowerups();
    }
}
