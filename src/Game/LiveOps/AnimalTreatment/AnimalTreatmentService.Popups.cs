namespace Pelorin.AnimalTreatment;

/// <summary>All popups of the treatments wait for those that are open.</summary>
public sealed partial class AnimalTreatmentService
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void OpenStartPopup()
    {
        if (Current is { Row.Id: var id })
        {
            Popups.EnqueuePopup<AnimalTreatmentStartPopup, AnimalTreatmentStartPopupData>(
                new(id, GetSteps(), TimeSpan.FromSeconds(GetRemainingTime())));
        }
    }

    public void OpenLostPopup()
    {
        if (Current is { Row.Id: var id })
        {
            Popups.Get<AnimalTreatmentStartPopup>()?.ForceClose();
            Popups.EnqueuePopup<AnimalTreatmentLostPopup, AnimalTreatmentLostPopupData>(new(id, GetSteps()));
        }
    }

    public void OpenWonPopup()
    {
        if (Current is { Row.Id: var id })
        {
            Popups.EnqueuePopup<AnimalTreatmentWonPopup, AnimalTreatmentWonPopupData>(new(id, GetLastStepRewards()));
        }
    }

    /// <summary>Introduces a new patient.</summary>
    public void OpenTutorialpopup()
    {
        if (Current is { Row.Id: var id })
        {
            Popups.Get<AnimalTreatmentAlbumPopup>()?.ForceClose();
            Popups.EnqueuePopup<AnimalTreatmentTutorialPopup, AnimalTreatmentTutorialPopupData>(new(id));
        }
    }

    public void OpenTeaserPopup() =>
        Popups.EnqueuePopup<AnimalTreatmentTeaserPopup, AnimalTreatmentTeaserPopupData>(new(GetRemainingUnlockWaitTime()));

    /// <param name="animalTreatmentId">Whose picture to show, or -1.</param>
    public void OpenAlbumPopup(int animalTreatmentId) =>
        Popups.EnqueuePopup<AnimalTreatmentAlbumPopup, AnimalTreatmentAlbumPopupData>(new(animalTreatmentId));

    /// <summary>Asks whether the player really wants to give up a level of the treatment.</summary>
    public void OpenWarningPopup()
    {
        if (Current is { } treatment)
        {
            var step = treatment.CurrentStep;
            Popups.EnqueuePopup<AnimalTreatmentGameOverPopup, AnimalTreatmentGameOverPopupData>(
                new(treatment.Progress, treatment.Row, treatment.Row.Steps[step], step, DeclinesTurns: Popups.Get<BuyTurnsPopup>() != null));
        }
    }

    /// <summary>Asks before the player gives up a treatment that has come some way. Answers whether there is one.</summary>
    public bool WarnOfSurrender()
    {
        var isAtStake = Account.GetSpecialLevelData().Type == SpecialLevelType.AnimalTreatment && ProgressIsMade();
        if (isAtStake)
        {
            OpenWarningPopup();
        }

        return isAtStake;
    }
}
