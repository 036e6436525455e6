namespace Vostrel.Services.PlayerStats;

/// <param name="identifier">What was done.</param>
/// <param name="gain">How much the count grows.</param>
/// <param name="statrelevant">Whether the game's statistics hear of it too.</param>
/// <param name="currencyId">What it cost or brought, 0 for nothing.</param>
/// <param name="currencyValue">How much of that.</param>
/// <param name="customItemName">Stands in the statistics in place of the id.</param>
public delegate void PlayerStatArgs(
    StatIdentifier identifier,
    long gain,
    bool statrelevant = true,
    int currencyId = 0,
    int currencyValue = 0,
    string? customItemName = null);
