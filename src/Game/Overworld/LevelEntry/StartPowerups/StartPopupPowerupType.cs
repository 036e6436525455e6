namespace Pelorin;

/// <summary>Powerups that the player takes along into a level.</summary>
public enum StartPopupPowerupType
{
    Dynamite = 0,
    CrossColorChangerAndColorBomb = 1,
    ColorBang = 2,
}
