/*
 * Credits a won level to the player's account in parts: stars, coins and progress. The stored won
 * level shows which stars and coins are still owed, and taking either sets it to zero there.
 * CatchUpOnWin does all three for the stored win, reading its id and type from a copy made
 * beforehand.
 */
namespace Pelorin;

/// <summary>What a won level brings. The player gets each part of it once, whenever the game ends.</summary>
public static class WinAccount
{
    extension(PlayerAccountService account)
    {
        internal void TakeStarsOfWin()
        {
            if (account.GetWonLevel() is { Stars: > 0 } won)
            {
                account.SaveTogether(() =>
                {
                    // With 3 stars, the first call stores 0 and adds 3 from the copy read above; a
                    // second call finds 0 and adds nothing.
                    account.SetWonLevel(won with { Stars = 0 });
                    account.IncreasePlayerStars(won.Stars);
                });
            }
        }

        /// <returns>How many there were.</returns>
        internal int TakeCoinsOfWin()
        {
            var won = account.GetWonLevel();
            if (won.Coins > 0)
            {
                account.SaveTogether(() =>
                {
                    account.SetWonLevel(won with { Coins = 0 });
                    account.IncreasePlayerCoins(won.Coins);
                });
            }

            return won.Coins;
        }

        /// <summary>For a game that ended before the player had seen all of the win.</summary>
        internal void CatchUpOnWin()
        {
            var won = account.GetWonLevel();
            if (won == WonLevel.None)
            {
                return;
            }

            account.TakeStarsOfWin();
            account.TakeCoinsOfWin();
            account.RecordWin(won.Id, won.Type);
        }

        internal void RecordWin(int level, SpecialLevelType type)
        {
            if (type == SpecialLevelType.AnimalTreatment)
            {
                var progress = account.GetAnimalTreatmentProgress();
                account.SetAnimalTreatmentProgress(progress with { FinishedLevelIds = [.. progress.FinishedLevelIds, level] });
            }
            else
            {
                account.UnlockNextLevel(level);
            }

            account.IncreaseCurrentPiggyBankAmount();
            account.IncreaseFinishedLevelsCount(1);
            account.SetLastLevelFailed(false);
            // GameService stores a level at a move with an effect only while it finds NoLevel
            // here, so this readies the account for the next level.
            account.SetStartedLevel(PlayerAccountService.NoLevel);
            if (type == SpecialLevelType.None)
            {
                ServiceManager.GetService<SeasonpassService>().AwardWin(level);
            }
        }

        private void UnlockNextLevel(int level)
        {
            var progress = ServiceManager.GetService<ContentProgressService>();
            if (progress.AllLevelsArePlayed())
            {
                // With no new level left, one random level becomes the only one available, and the
                // list of finished levels stays as it is.
                account.SetFinishedLevelsReservedPool(level);
                account.SetAvailableLevels([progress.GetNextRandomLevelId()]);
                return;
            }

            // A level won again moves to the end instead of being listed twice: 4 won after [3, 4,
            // 5] gives [3, 5, 4].
            account.SetFinishedLevels([.. account.GetFinishedLevels().Except([level]), level]);

            // Another savegame, in which the player is somewhere else, may have come in the middle of the level.
            var available = account.GetAvailableLevels();
            if (available.Contains(level))
            {
                // Winning 7 while [7] is available gives [8], or an empty list if there is no
                // level 8.
                account.SetAvailableLevels([.. available.Except([level]), .. account.GetAllLevels().Where(next => next == level + 1)]);
            }
        }
    }
}
