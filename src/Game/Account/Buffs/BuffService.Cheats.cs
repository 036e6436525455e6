/*
 * Starts single buffs by way of ActivateBuff with 1 minute, so 60 seconds; one already running
 * gets 60 more instead of starting again.
 */
namespace Pelorin.Manager;

/// <summary>Buffs for a minute.</summary>
public sealed partial class BuffService
{
    [Cheat]
    public void CheatActivateBuffDoubleCoins() => ActivateBuff(BuffType.DoubleCoins, 1);

    [Cheat]
    public void CheatActivateBuffDoubleStars() => ActivateBuff(BuffType.DoubleStars, 1);

    [Cheat]
    public void CheatActivateBuffAutomaticStartPowerups() => ActivateBuff(BuffType.AutomaticStartPowerups, 1);

    [Cheat]
    public void CheatActivateBuffInfiniteLifes() => ActivateBuff(BuffType.InfiniteLifes, 1);
}
