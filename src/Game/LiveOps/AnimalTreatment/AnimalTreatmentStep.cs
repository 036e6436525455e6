namespace Pelorin.AnimalTreatment;

/// <summary>A part of a treatment, as popups show it.</summary>
/// <param name="StepId">Counted from 0.</param>
/// <param name="RewardIdentifier">The package that winning all of its levels brings.</param>
public sealed record AnimalTreatmentStep(
    int AnimalTreatmentId, int StepId, IReadOnlyList<Reward> Rewards, IReadOnlyList<int> LevelIds, string RewardIdentifier);
