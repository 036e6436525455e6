namespace Pelorin.Tests.LiveOps;

/// <summary>Brings a treatment to where a test begins.</summary>
internal static class TreatedPatient
{
    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static AnimalTreatmentService Treatments => StartedGame.Get<AnimalTreatmentService>();

    /// <param name="patient">Number of the treatment.</param>
    /// <param name="levelsWon">How many of its levels are won.</param>
    public static void Treat(int patient, int levelsWon = 0)
    {
        Account.SetAnimalTreatmentProgress(Account.GetStandardAnimalTreatmentProgress());
        Treatments.StartAnimalTreatment(patient, save: true);
        Account.SetIntroducedPatient(patient);
        for (; levelsWon > 0; levelsWon--)
        {
            WinLevel();
        }
    }

    public static void WinLevel()
    {
        var progress = Account.GetAnimalTreatmentProgress();
        Account.SetAnimalTreatmentProgress(progress with { FinishedLevelIds = [.. progress.FinishedLevelIds, Treatments.GetNextLevelId()] });
    }
}
