namespace Pelorin.UI.Popups;

/// <param name="Id">Of the treatment.</param>
/// <param name="RemainingTime">When it was asked for.</param>
public sealed record AnimalTreatmentStartPopupData(int Id, IReadOnlyList<AnimalTreatmentStep> Steps, TimeSpan RemainingTime) : IPopupData;
