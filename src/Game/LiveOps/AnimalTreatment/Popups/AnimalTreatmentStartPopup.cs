namespace Pelorin.UI.Popups;

/// <summary>The patient with its three steps. From here the player goes into the next level, or takes what was earned.</summary>
public sealed partial class AnimalTreatmentStartPopup : PopupBase<AnimalTreatmentStartPopupData>, IUniquePopup
{
    private readonly List<AnimalTreatmentStepButton> stepButtons = [];
    private readonly List<AnimalTreatmentStepPage> stepPages = [];
    private int activePage;

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    protected override void OnBeforeOpen()
    {
        if (Account.GetAnimalTreatmentProgress().AnimalTreatmentId != Data.Id)
        {
            // The patient has left while another popup was in the way.
            ForceCloseInstant();
            return;
        }

        ShowTexts();
        patient.Show(PatientArt.FindSad(Data.Id));
        Treatments.OnTimerTick += TimerChanged;
        TimerChanged(Data.RemainingTime);
        activePage = Treatments.GetCurrentStepOrUncollectedRewardStep();
        BuildSteps();
        ChangePage(activePage);
    }

    protected override void OnAfterClose() => Treatments.OnTimerTick -= TimerChanged;

    private void ChangePage(int pageId)
    {
        activePage = pageId;
        for (var step = 0; step < Data.Steps.Count; step++)
        {
            stepButtons[step].ChangeButtonState(step != pageId);
            stepPages[step].IsShown = step == pageId;
        }

        stepText.Text = TreatmentText.Get($"start_header_step_{Data.Id}_{pageId}");
        ChangeButtons();
    }

    /// <summary>What was won is collected first. Of the other steps only the current one can be played.</summary>
    private void ChangeButtons()
    {
        var isWon = Treatments.IsStepFinished(activePage, checkForCollection: false);
        collectButton.Node.Active = isWon && !Treatments.IsStepFinished(activePage, checkForCollection: true);
        playButton.Node.Active = !isWon;
        playButton.Button.Interactable = Treatments.GetCurrentStep() == activePage;
    }

    private void Play()
    {
        if (ServiceManager.GetService<PlayerLifeService>().CurrentLifeAmount <= 0)
        {
            ServiceManager.GetService<PLPopupService>().OpenPopup<BuyLifePopup, BuyLifePopupData>(
                new() { LifeAmount = 1, Source = BuyLifePopupSource.PlayButton });
            return;
        }

        var levelId = Treatments.GetNextLevelId();
        Account.SetSpecialLevelData(new(levelId, SpecialLevelType.AnimalTreatment));
        ServiceManager.GetService<StartPopupService>().ShowPopup(levelId);
    }

    /// <summary>The popup comes again when the player has seen the present.</summary>
    private void CollectRewards()
    {
        Treatments.GrantReward(Data.Steps[activePage].RewardIdentifier);
        Close();
    }

    private void OpenAlbum()
    {
        Treatments.OpenAlbumPopup(-1);
        Close();
    }
}
