namespace Pelorin;

/// <summary>Start powerups that the player is given.</summary>
public readonly record struct PowerupWithAmount(int Amount, StartPopupPowerupType Powerup);
