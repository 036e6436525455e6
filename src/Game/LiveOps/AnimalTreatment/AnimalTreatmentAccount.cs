namespace Pelorin;

/// <summary>Animals that the player treats, and the album of their pictures.</summary>
public static class AnimalTreatmentAccount
{
    private const string UnlockTime = "AnimalTreatmentUnlockTime";

    extension(PlayerAccountService account)
    {
        public AnimalTreatmentProgress GetStandardAnimalTreatmentProgress() => new()
        {
            AnimalTreatmentId = -1,
            FinishedLevelIds = [],
            CollectedRewards = [],
        };

        /// <summary>Also where the savegame lacks parts of it.</summary>
        public AnimalTreatmentProgress GetAnimalTreatmentProgress()
        {
            var nobody = account.GetStandardAnimalTreatmentProgress();
            var saved = account.GenericGet("AnimalTreatmentProgress", nobody);
            return saved.AnimalTreatmentId <= 0 ? nobody : saved with
            {
                FinishedLevelIds = saved.FinishedLevelIds ?? [],
                CollectedRewards = saved.CollectedRewards ?? [],
            };
        }

        public void SetAnimalTreatmentProgress(AnimalTreatmentProgress progress) =>
            account.GenericSet("AnimalTreatmentProgress", progress, save: true);

        public bool IsAnimalTreatmentInProgress() => account.GetAnimalTreatmentProgress().AnimalTreatmentId != -1;

        /// <summary>The player has bought more time.</summary>
        public void IncreaseAnimalTreatmentExtendAmount() =>
            account.SetAnimalTreatmentProgress(account.GetAnimalTreatmentProgress() with { ExtensionBought = true, LastExtension = account.Now });

        public List<AnimalTreatmentStickerProgress> GetAnimalTreatmentStickerProgress() =>
            account.GenericGet<List<AnimalTreatmentStickerProgress>>("AnimalTreatmentStickerProgress", []);

        public void SetAnimalTreatmentStickerProgress(List<AnimalTreatmentStickerProgress> progress) =>
            account.GenericSet("AnimalTreatmentStickerProgress", progress, save: true);

        public DateTime GetLastStartedAnimalTreatment() => account.GenericGet("AnimalTreatmentLastStarted", DateTime.MinValue);

        public void SetLastStartedAnimalTreatment(DateTime date) => account.GenericSet("AnimalTreatmentLastStarted", date, save: true);

        /// <summary>When the player began to wait for the first patient, or now.</summary>
        public DateTime GetAnimalTreatmentUnlockTime() => account.GenericGet(UnlockTime, account.Now);

        /// <summary>Whether the player knows of the first patient.</summary>
        public bool IsWaitingForFirstPatient() => account.GenericGet(UnlockTime, DateTime.MinValue) != DateTime.MinValue;

        public void SetAnimalTreatmentUnlockTime(DateTime date) => account.GenericSet(UnlockTime, date, save: true);

        public bool GetAnimalTreatmentUnlocked() => account.GenericGet("AnimalTreatmentUnlocked", false);

        public void SetAnimalTreatmentUnlocked(bool unlocked) => account.GenericSet("AnimalTreatmentUnlocked", unlocked, save: true);

        /// <summary>The last patient of whom the player has read; 0 if only that the first one will come, and -1 before that.</summary>
        public int GetIntroducedPatient() => account.GenericGet("IntroducedPatient", -1);

        public void SetIntroducedPatient(int id) => account.GenericSet("IntroducedPatient", id, save: true);

        /// <summary>Rewards taken from full pages of the album.</summary>
        public List<string> GetCollectedAlbumPage() => account.GenericGet<List<string>>("CollectedAlbumPage", []);

        public void SetCollectedAlbumPage(List<string> rewardIds) => account.GenericSet("CollectedAlbumPage", rewardIds, save: true);

        public void AddCollectedAlbumPage(string rewardId) => account.SetCollectedAlbumPage([.. account.GetCollectedAlbumPage(), rewardId]);

        /// <summary>That of the present patient. None also where its row makes no sense.</summary>
        internal AnimalTreatmentTemplate? FindTreatment()
        {
            var patient = account.GetAnimalTreatmentProgress().AnimalTreatmentId;
            return ServiceManager.GetService<ConfigWrapper>().GetAllAnimalTreatmentTemplates()
                .WhereReadable(treatment => treatment.Id == patient && treatment.CanBeTreated)
                .FirstOrDefault();
        }

        /// <summary>A lost level takes those of its step along. Whoever buys a life goes on with the first of them.</summary>
        internal void RepeatTreatmentStep(int levelId)
        {
            if (!account.IsAnimalTreatmentInProgress())
            {
                return;
            }

            if (account.FindTreatment()?.Steps.FirstOrDefault(levels => levels.Contains(levelId)) is { } step)
            {
                var progress = account.GetAnimalTreatmentProgress();
                account.SetAnimalTreatmentProgress(progress with { FinishedLevelIds = progress.FinishedLevelIds.Except(step).ToList() });
                if (account.IsSpecialLevelDataInUse())
                {
                    account.SetSpecialLevelData(account.GetSpecialLevelData() with { LevelId = step[0] });
                }
            }
        }
    }
}
