namespace Pelorin;

/// <summary>How many of a start powerup the player owns.</summary>
public readonly record struct StartPopupPowerup(StartPopupPowerupType Type, int Amount);
