/*
 * Adds a level's extra coins to the base amount from the game constants, which is 0 until
 * OnRegister has read it.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What a won level pays.</summary>
public sealed class LevelConfigService : Component, IService
{
    private int baseCoinCredits;

    public int ExtraCoinCredits { get; init; }

    public int LevelCoins => ExtraCoinCredits + baseCoinCredits;

    public int LevelStars { get; init; } = 1;

    public void OnRegister() =>
        baseCoinCredits = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().CoinsForWonGame;
}
