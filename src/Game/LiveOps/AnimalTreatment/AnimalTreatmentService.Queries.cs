namespace Pelorin.AnimalTreatment;

/// <summary>What others want to know. All of it is read from the saved record at once.</summary>
public sealed partial class AnimalTreatmentService
{
    public TimeSpan RemainingCooldown => nextPatientComes is { } date && date > Now ? date - Now : TimeSpan.Zero;

    public TimeSpan RemainingUnlockTime => GetRemainingUnlockWaitTime();

    public bool IsTreating => Current != null;

    public bool IsUnlocked() => hasPatients && HasWonUnlockLevel() && Account.GetAnimalTreatmentUnlocked();

    /// <summary>The first patient is on its way.</summary>
    public bool IsUnlockedButOnlyTeaser() => animalTreatments.ContainsKey(FirstPatient) && HasWonUnlockLevel() && !Account.GetAnimalTreatmentUnlocked();

    /// <summary>Below zero when the first patient should have come already.</summary>
    public TimeSpan GetRemainingUnlockWaitTime()
    {
        var waited = Account.IsWaitingForFirstPatient() ? Now - Account.GetAnimalTreatmentUnlockTime() : TimeSpan.Zero;
        return TimeSpan.FromSeconds(Constants.AnimalTreatmentUnlockWaitTime) - waited;
    }

    /// <summary>Seconds.</summary>
    public int GetRemainingTime() => Current is { } treatment ? Math.Max(0, (int)(treatment.GetEnd(ExtensionDays) - Now).TotalSeconds) : 0;

    /// <summary>From 0 to 100; 100 also while a present waits to be collected.</summary>
    public float GetProgressCurrentStep() => Current?.ProgressOfCurrentStep ?? 0;

    /// <summary>A treatment runs, and a defeat would throw it back.</summary>
    public bool ProgressIsMade() => GetProgressCurrentStep() > 0;

    public int GetCurrentStep() => Current?.CurrentStep ?? 0;

    public int GetCurrentStepOrUncollectedRewardStep() => Current?.CurrentOrUncollectedStep ?? 0;

    /// <param name="stepId">Counted from 0.</param>
    /// <param name="checkForCollection">Whether its present has to be collected too.</param>
    public bool IsStepFinished(int stepId, bool checkForCollection) =>
        Current is { } treatment && (checkForCollection ? treatment.IsStepDone(stepId) : treatment.IsStepFinished(stepId));

    public bool ChallengeIsFinished() => Current is { IsWon: true };

    /// <summary>The level of the treatment that comes next.</summary>
    public int GetNextLevelId() => Current?.NextLevelId ?? PlayerAccountService.NoLevel;

    /// <summary>Everything that the player has earned and not yet taken.</summary>
    public List<Reward> GetUncollectedRewards() =>
        [.. GetSteps().Where(step => IsStepFinished(step.StepId, false) && !IsStepFinished(step.StepId, true)).SelectMany(step => step.Rewards)];

    public List<Reward> GetLastStepRewards() => [.. GetSteps()[^1].Rewards];

    /// <summary>Days from the start of this patient's treatment, or of the last one's, to the next patient.</summary>
    public int GetCooldown()
    {
        var id = Account.IsAnimalTreatmentInProgress() ? Account.GetAnimalTreatmentProgress().AnimalTreatmentId : FindNextPatient() - 1;
        return (animalTreatments.GetValueOrDefault(id) ?? animalTreatments.GetValueOrDefault(FirstPatient))?.CooldownForNextTreatment ?? 0;
    }

    /// <summary>The treatment has taken so long that it can't be extended any more.</summary>
    public bool IsMaxLengthReached() => (Now - Account.GetAnimalTreatmentProgress().ActivationTime).Days > maxLength;

    private static bool HasWonUnlockLevel() => Account.GetFinishedLevels().Contains(Constants.AnimalTreatmentUnlockId);

    private List<AnimalTreatmentStep> GetSteps() => Current is not { Row: var row }
        ? []
        : [.. row.Steps.Select((levels, step) => new AnimalTreatmentStep(
            row.Id, step, Rewards.GetRewardsWithCost(row.RewardIdentifiers[step])?.Rewards ?? [], levels, row.RewardIdentifiers[step]))];
}
