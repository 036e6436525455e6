namespace Pelorin.UI.Popups;

/// <param name="CurrentStep">The levels that a defeat would cost.</param>
/// <param name="DeclinesTurns">The player has just declined new turns. Whoever opens the menu has them still ahead.</param>
public sealed record AnimalTreatmentGameOverPopupData(
    AnimalTreatmentProgress Progress, AnimalTreatmentTemplate Template, IReadOnlyList<int> CurrentStep, int CurrentStepId, bool DeclinesTurns)
    : IPopupData
{
    public int Id => Progress.AnimalTreatmentId;
}

/// <summary>Whoever gives up a level of a treatment begins the whole step anew. So the player is asked again.</summary>
public sealed partial class AnimalTreatmentGameOverPopup : PopupBase<AnimalTreatmentGameOverPopupData>, IUniquePopup
{
    public override bool GivesWay => WhenClosed == OfferTurns;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    protected override void OnBeforeOpen()
    {
        WhenClosed = Data.DeclinesTurns ? OfferTurns : null;
        ShowTexts();
        patient.Show(PatientArt.FindSad(Data.Id));
        bar.Show(Treatment.PercentOf(Data.CurrentStep, Data.Progress.FinishedLevelIds), Data.CurrentStep.Count);
        stepNames.Show(Data.Id, Data.Template.Steps, Data.Progress.FinishedLevelIds);
    }

    /// <summary>Whoever goes on before a full board is offered new turns again.</summary>
    private static void OfferTurns()
    {
        if (ServiceManager.HasService<GameService>())
        {
            Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new() { RefillAmount = ServiceManager.GetService<BubbleService>().GetRefillAmount() });
        }
    }

    /// <summary>Gives up.</summary>
    private void LoadScene()
    {
        WhenClosed = LostLevel.Abandon;
        Popups.Get<BuyTurnsPopup>()?.ClosePopup();
        Close();
    }
}
