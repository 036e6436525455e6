namespace Vostrel.Services.PlayerStats;

/// <summary>A service that tells of what the player does, for the statistics.</summary>
public interface IStatNotifier
{
    event PlayerStatArgs? EventPlayerActionDone;
}
