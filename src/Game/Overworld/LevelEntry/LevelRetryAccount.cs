namespace Pelorin;

public static class LevelRetryAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>The player lost the last level and didn't want to buy more turns.</summary>
        public bool GetLastLevelFailed() => account.GenericGet("LastLevelRefillRefused", false);

        public void SetLastLevelFailed(bool failed) => account.GenericSet("LastLevelRefillRefused", failed, save: true);

        public int GetCollectedLevelRetryBonusAmount() => account.GenericGet("CollectedLevelRetryBonusAmount", 0);

        public void SetCollectedLevelRetryBonusAmount(int amount) => account.GenericSet("CollectedLevelRetryBonusAmount", amount, save: true);

        /// <summary>A gift may call the player back to the lost level.</summary>
        public bool CanRecieveLevelRetryBonus() =>
            account.GetLastLevelFailed() && account.GetCollectedLevelRetryBonusAmount() < account.Constants.MaxLevelRetryRewards;
    }
}
