/*
 * Gives one reward to the player: GrantReward looks at Identifier and passes Value on to the
 * service that keeps that kind of good. Start powerups, boosters, currencies and stamps go to the
 * player account, buffs to BuffService, lives to PlayerLifeService. A box has nothing to give by
 * itself, so it grants the rewards drawn for it through the same method. SetOwnRewards therefore
 * has to run before GrantReward, as RewardService does in its payouts.
 */
namespace Pelorin.Payment;

/// <summary>What the player has from each kind.</summary>
public sealed partial class Reward
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void GrantReward()
    {
        switch (Identifier)
        {
            case RewardType.StartDynamite:
                AddStartPowerup(StartPopupPowerupType.Dynamite);
                break;
            case RewardType.StartColorBang:
                AddStartPowerup(StartPopupPowerupType.ColorBang);
                break;
            case RewardType.StartCrossColorChangerAndColorBomb:
                AddStartPowerup(StartPopupPowerupType.CrossColorChangerAndColorBomb);
                break;
            // IsBooster and ConvertRewardTypeToBoosterType name the same three types. A booster
            // added to the first alone would be granted as BoosterType.None.
            case var _ when IsBooster():
                Account.IncreaseAvailableBoosters(Value, ConvertRewardTypeToBoosterType());
                break;
            case RewardType.SoftCurrency:
                Account.IncreasePlayerCoins(Value);
                break;
            case RewardType.PremiumCurrency:
                Account.IncreasePlayerDiamonds(Value);
                break;
            case RewardType.Lifes:
                ServiceManager.GetService<PlayerLifeService>().CurrentLifeAmount += Value;
                break;
            case RewardType.Stamps:
                Account.IncreaseStamps(Value);
                break;
            case RewardType.DoubleCoins:
                ActivateBuff(BuffType.DoubleCoins);
                break;
            case RewardType.DoubleStars:
                ActivateBuff(BuffType.DoubleStars);
                break;
            case RewardType.InfiniteLifes:
                ActivateBuff(BuffType.InfiniteLifes);
                break;
            case RewardType.AutomaticStartPowerups:
                ActivateBuff(BuffType.AutomaticStartPowerups);
                break;
            case var _ when IsLootbox():
                // Value isn't read here, because it has already set the number of draws: a box
                // with Value 3 holds the goods of three draws, and each is granted in turn.
                // Without SetOwnRewards the list is empty and the player gets nothing.
                ServiceManager.GetService<CurrencyService>().GiveWrapped(() => ownRewards.ForEach(static reward => reward.GrantReward()));
                break;
            // Marks such as BestOfferBadge end here, which is why RewardService filters them out
            // with IsMark before it grants a package.
            default:
                Log.Warning($"Couldn't grant a Reward for Type: {Identifier}");
                break;
        }
    }

    public BoosterType ConvertRewardTypeToBoosterType()
    {
        switch (Identifier)
        {
            case RewardType.ColorBangBooster:
                return BoosterType.ColorBang;
            case RewardType.Hammer:
                return BoosterType.Hammer;
            case RewardType.CrystalBall:
                return BoosterType.CrystalBall;
            default:
                Log.Error($"Couldnt convert {Identifier} to boost Type");
                return BoosterType.None;
        }
    }

    private void AddStartPowerup(StartPopupPowerupType powerup) => Account.SetStartPopupPowerups([new(Value, powerup)]);

    /// <summary>
    /// Value is a length of time here, not a number of pieces.
    /// </summary>
    private void ActivateBuff(BuffType buff) => ServiceManager.GetService<BuffService>().ActivateBuff(buff, Value);
}
