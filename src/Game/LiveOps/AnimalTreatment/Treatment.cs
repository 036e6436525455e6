namespace Pelorin.AnimalTreatment;

/// <summary>How far a treatment has come. It follows from the row of the sheet and the saved record alone.</summary>
public readonly record struct Treatment(AnimalTreatmentTemplate Row, AnimalTreatmentProgress Progress)
{
    private const float Finished = 100;

    /// <summary>Whether every level was won.</summary>
    public bool IsWon => Enumerable.Range(0, Row.Steps.Count).All(IsStepFinished);

    /// <summary>The first step with something left to win; 0 where there is none.</summary>
    public int CurrentStep => FindStep(static (treatment, step) => !treatment.IsStepFinished(step));

    /// <summary>The first step with something left to win or to collect; 0 where there is none.</summary>
    public int CurrentOrUncollectedStep => FindStep(static (treatment, step) => !treatment.IsStepDone(step));

    /// <summary>From 0 to 100: how much a defeat would cost, or 100 while a present waits.</summary>
    public float ProgressOfCurrentStep => IsStepDone(CurrentOrUncollectedStep) ? 0 : PercentOf(Row.Steps[CurrentOrUncollectedStep], Progress.FinishedLevelIds);

    /// <summary>The levels come in order, step after step. After the last one they begin anew.</summary>
    public int NextLevelId
    {
        get
        {
            var order = Row.Steps.SelectMany(static step => step).ToList();
            var last = Progress.FinishedLevelIds.Count == 0 ? -1 : order.IndexOf(Progress.FinishedLevelIds[^1]);
            return order[(last + 1) % order.Count];
        }
    }

    /// <summary>From 0 to 100. A level that is listed twice counts once, so a step with one is never finished.</summary>
    public static float PercentOf(IReadOnlyList<int> levels, IReadOnlyCollection<int> won) =>
        Finished * levels.Distinct().Count(won.Contains) / levels.Count;

    public static bool IsFinished(IReadOnlyList<int> levels, IReadOnlyCollection<int> won) => PercentOf(levels, won) == Finished;

    public bool IsStepFinished(int step) => IsFinished(Row.Steps[step], Progress.FinishedLevelIds);

    public bool IsCollected(int step) => Progress.CollectedRewards.Contains(Row.RewardIdentifiers[step]);

    /// <summary>The present of the step was taken too.</summary>
    public bool IsStepDone(int step) => IsStepFinished(step) && IsCollected(step);

    /// <summary>When the patient leaves, well or not.</summary>
    /// <param name="extensionDays">How long an extension lasts.</param>
    public DateTime GetEnd(int extensionDays) =>
        Progress.ExtensionBought ? Progress.LastExtension.AddDays(extensionDays) : Progress.ActivationTime.AddDays(Row.Duration);

    private int FindStep(Func<Treatment, int, bool> isWanted)
    {
        for (var step = 0; step < Row.Steps.Count; step++)
        {
            if (isWanted(this, step))
            {
                return step;
            }
        }

        return 0;
    }
}
