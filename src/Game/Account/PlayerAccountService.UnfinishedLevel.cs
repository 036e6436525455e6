/*
 * Settles a level that was begun but has not ended: it costs a life, and a running treatment loses
 * its wins in the step holding that level. The started level is cleared last, since its id is
 * needed until then, and a later call then finds nothing to charge.
 */
namespace Pelorin;

public sealed partial class PlayerAccountService
{
    /// <summary>Whoever quits the game in a level has lost that level.</summary>
    private void PayForUnfinishedLevel()
    {
        var levelId = GetStartedLevel();
        if (levelId == NoLevel)
        {
            return;
        }

        SetPlayerLifes(Math.Max(0, GetPlayerLifes() - 1));
        if (IsAnimalTreatmentInProgress())
        {
            RepeatTreatmentStep(levelId);
        }

        SetStartedLevel(NoLevel);
    }

    private void RepeatTreatmentStep(int levelId)
    {
        var progress = GetAnimalTreatmentProgress();
        var treatment = ServiceManager.GetService<ConfigWrapper>().GetAllAnimalTreatmentTemplates()
            .FirstOrDefault(template => template.Id == progress.AnimalTreatmentId);
        // An unknown treatment, or a level outside its steps, leaves the progress as it is.
        if (treatment?.Steps.FirstOrDefault(levels => levels.Contains(levelId)) is { } step)
        {
            // With a step of 4, 5, 6 and finished levels 1 to 5, levels 1 to 3 remain.
            SetAnimalTreatmentProgress(progress with { FinishedLevelIds = progress.FinishedLevelIds.Except(step).ToList() });
        }
    }
}
