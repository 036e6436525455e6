namespace Pelorin.AnimalTreatment;

public sealed class AnimalTreatmentService : Component, IService
{
    /// <summary>A treatment runs, and a defeat would throw it back.</summary>
    public bool ProgressIsMade() => false;

    public void OpenWarningPopup()
    {
    }

    /// <summary>Asks before the player gives up a treatment that has come some way. Answers whether there is one.</summary>
    public bool WarnOfSurrender()
    {
        var level = ServiceManager.GetService<PlayerAccountService>().GetSpecialLevelData();
        var isAtStake = level.Type == SpecialLevelType.AnimalTreatment && ProgressIsMade();
        if (isAtStake)
        {
            OpenWarningPopup();
        }

        return isAtStake;
    }
}
