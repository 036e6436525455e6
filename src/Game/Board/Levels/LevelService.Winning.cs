/*
 * Records a win once the end screen has slid out, unless a custom level was played. In a
 * treatment, the finished step is reported to the statistics before the account records the win.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What the account and the statistics learn of a won level.</summary>
public sealed partial class LevelService : IStatNotifier
{
    private const int StepsPerTreatment = 10;

    public event PlayerStatArgs? EventPlayerActionDone;

    public void AddFinishedLevel(int level)
    {
        if (SpecialLevelData.Type == SpecialLevelType.AnimalTreatment)
        {
            ReportTreatmentStep();
        }

        Account.RecordWin(level, SpecialLevelData.Type);
    }

    private void OnEndScreenSlideOut()
    {
        if (!CustomLevel.Current.IsInUse)
        {
            AddFinishedLevel(Id);
        }
    }

    /// <summary>It is won with its last level.</summary>
    private void ReportTreatmentStep()
    {
        var treatment = Account.FindTreatment();
        // Without a treatment the comparison with null is false, so the loop never runs.
        for (var step = 0; step < treatment?.Steps.Count; step++)
        {
            // Only the last level of a step counts, and an empty step never matches.
            if (treatment.Steps[step] is [.., var last] && last == SpecialLevelData.LevelId)
            {
                // Treatment 3 with step 2, counted from 0, is reported as 3 * 10 + 2 = 32.
                EventPlayerActionDone?.Invoke(
                    new(StatAction.AnimalTreatmentStepWon, StatTarget.AnimalTreatment, treatment.Id * StepsPerTreatment + step), gain: 1);
                break;
            }
        }
    }
}
