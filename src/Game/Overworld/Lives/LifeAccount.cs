/*
 * Reads and writes the saved number of lives and takes its upper limit from the season pass.
 * SetPlayerLifes applies the limits, and GetPlayerLifes goes through it when infinite lives have
 * to fill up the stock. PayForUnfinishedLevel uses both to settle a level that is still marked as
 * started.
 */
namespace Pelorin;

public static class LifeAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>More with a season pass.</summary>
        public int GetMaxPlayerLifes()
        {
            var season = ServiceManager.GetService<SeasonpassService>();
            // Diamond is asked first, so a player who owns both tracks gets its maximum.
            if (season.OwnsTrack(SeasonpassTrack.Diamond))
            {
                return account.Constants.DiamondpassMaxLives;
            }

            return season.OwnsTrack(SeasonpassTrack.Gold) ? account.Constants.GoldpassMaxLives : account.Constants.MaxPlayerLifes;
        }

        public int GetPlayerLifes()
        {
            var lives = account.GenericGet("PlayerLifes", account.Constants.StartPlayerLifes, account.SetPlayerLifes);
            if (!ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.InfiniteLifes))
            {
                return lives;
            }

            var maximum = account.GetMaxPlayerLifes();
            // Reading may thus save: the stock is filled while the buff runs. The comparison
            // avoids a write on each further read.
            if (lives != maximum)
            {
                account.SetPlayerLifes(maximum);
            }

            return maximum;
        }

        /// <summary>An amount above the maximum is lowered to it, one below the minimum refused.</summary>
        public void SetPlayerLifes(int lifeAmount)
        {
            var minimum = account.Constants.MinPlayerLifes;
            var maximum = account.GetMaxPlayerLifes();
            if (lifeAmount < minimum)
            {
                Log.Error($"Wrong Amount of PlayerLifes! Amount: {lifeAmount} should be between {minimum} and {maximum}");
                return;
            }

            var lives = Math.Min(lifeAmount, maximum);
            Log.Info($"Set Player Lifes, Amount: {lives}");
            account.GenericSet("PlayerLifes", lives, save: true);
        }

        /// <summary>Seconds.</summary>
        public int GetWaitTimeForNewLifes() => account.Constants.WaitTimeForNewLifeInSeconds;

        /// <summary>Whoever quits the game in a level has lost that level. It costs a life, unless they were endless then.</summary>
        internal void PayForUnfinishedLevel()
        {
            var levelId = account.GetStartedLevel();
            if (levelId == PlayerAccountService.NoLevel)
            {
                return;
            }

            // WereEndless depends on the offline data, which CheckOfflineData clears, so this has
            // to run before that.
            if (!ServiceManager.GetService<PlayerLifeService>().WereEndless)
            {
                // Without the lower bound of 0, a player with no lives would ask for -1.
                account.SetPlayerLifes(Math.Max(0, account.GetPlayerLifes() - 1));
            }

            account.RepeatTreatmentStep(levelId);
            // Without clearing the mark, the next call would charge for the same level again.
            account.SetStartedLevel(PlayerAccountService.NoLevel);
        }
    }
}
