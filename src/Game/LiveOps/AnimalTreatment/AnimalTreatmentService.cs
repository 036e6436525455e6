namespace Pelorin.AnimalTreatment;

public sealed class AnimalTreatmentService : Component, IService
{
    /// <summary>A treatment runs, and a defeat would throw it back.</summary>
    public bool ProgressIsMade() => false;

    public void OpenWarningPopup()
    {
    }
}
