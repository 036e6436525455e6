namespace Pelorin;

/// <summary>How far the player is with the animal that is treated now.</summary>
public readonly record struct AnimalTreatmentProgress(
    int AnimalTreatmentId,
    List<int> FinishedLevelIds,
    DateTime ActivationTime,
    bool ExtensionBought,
    DateTime LastExtension,
    List<string> CollectedRewards);
