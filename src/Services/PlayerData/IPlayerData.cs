namespace Vostrel.Services;

/// <summary>One fact about the player that services want to know without knowing who keeps it.</summary>
public interface IPlayerData;
