namespace Pelorin.BubbleMinigame;

/// <summary>What the account learns of a won level.</summary>
public sealed partial class LevelService : IStatNotifier
{
    private const int StepsPerTreatment = 10;

    public event PlayerStatArgs? EventPlayerActionDone;

    public void AddFinishedLevel(int level)
    {
        if (SpecialLevelData.LevelId == SpecialLevelData.None.LevelId)
        {
            UnlockNextLevel(level);
        }
        else if (SpecialLevelData.Type == SpecialLevelType.AnimalTreatment)
        {
            AddTreatmentLevel();
        }

        Account.IncreaseCurrentPiggyBankAmount();
        Account.IncreaseFinishedLevelsCount(1);
        Account.SetStartedLevel(SpecialLevelData.None.LevelId);
    }

    private void RecordWin()
    {
        if (!CustomLevel.Current.IsInUse)
        {
            // A game that ends in the middle of this must not cost a life for a level that was won.
            Account.SaveTogether(() => AddFinishedLevel(Id));
        }
    }

    private static void UnlockNextLevel(int level)
    {
        var progress = ServiceManager.GetService<ContentProgressService>();
        if (progress.AllLevelsArePlayed())
        {
            Account.SetFinishedLevelsReservedPool(level);
            Account.SetAvailableLevels([progress.GetNextRandomLevelId()]);
            return;
        }

        Account.SetFinishedLevels([.. Account.GetFinishedLevels(), level]);
        var all = Account.GetAllLevels();
        var next = all.IndexOf(level) + 1;
        Account.SetAvailableLevels(
            [.. Account.GetAvailableLevels().Where(available => available != level), .. next < all.Count ? [all[next]] : Array.Empty<int>()]);
    }

    private void AddTreatmentLevel()
    {
        var progress = Account.GetAnimalTreatmentProgress();
        progress.FinishedLevelIds.Add(SpecialLevelData.LevelId);
        var treatment = ServiceManager.GetService<ConfigWrapper>().GetAllAnimalTreatmentTemplates()
            .FirstOrDefault(candidate => candidate.Id == progress.AnimalTreatmentId);
        for (var step = 0; step < treatment?.Steps.Count; step++)
        {
            if (treatment.Steps[step] is [.., var last] && last == SpecialLevelData.LevelId)
            {
                var id = treatment.Id * StepsPerTreatment + step;
                EventPlayerActionDone?.Invoke(new(StatAction.AnimalTreatmentStepWon, StatTarget.AnimalTreatment, id), gain: 1);
                break;
            }
        }

        Account.SetAnimalTreatmentProgress(progress);
    }
}
