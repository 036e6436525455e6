/*
 * Decides what becomes of a patient whose time is over. OnBeforeOpen offers more days only while
 * the maximum length isn't reached, and otherwise a farewell. Buying sets isExtended and closes
 * the popup; OnBeforeClose reads that flag and sends the patient home if it is still false.
 */
namespace Pelorin.UI.Popups;

/// <param name="Id">Of the treatment.</param>
public sealed record AnimalTreatmentLostPopupData(int Id, IReadOnlyList<AnimalTreatmentStep> Steps) : IPopupData;

/// <summary>The time is over. The patient leaves with the popup, unless the player buys some more days.</summary>
public sealed partial class AnimalTreatmentLostPopup : PopupBase<AnimalTreatmentLostPopupData>, IUniquePopup
{
    private bool isExtended;

    public override bool ShowsCurrencies => true;

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    protected override void OnBeforeOpen()
    {
        // A true left from an earlier opening would keep this patient from being sent home.
        isExtended = false;
        ShowTexts();
        patient.Show(PatientArt.FindSad(Data.Id));
        ShowProgress();
        var canBeExtended = !Treatments.IsMaxLengthReached();
        extendText.Node.Active = extendButton.Node.Active = canBeExtended;
        farewellButton.Node.Active = !canBeExtended;
        extendButton.Show(CurrencyType.Diamonds, Constants.AnimalTreatmentExtensionCost);
    }

    protected override void OnBeforeClose()
    {
        // The order matters: after an extension SendHomeIll must not be called at all. If it
        // returns null or an empty list, nothing is paid out.
        if (!isExtended && Treatments.SendHomeIll() is { Count: > 0 } paid)
        {
            ServiceManager.GetService<RewardService>().PayOutNoRewards(paid, RewardPopupSource.AnimalTreatment);
        }
    }

    private void BuyExtension()
    {
        // The extension is handed over as a callback to the purchase. If that fails, the popup
        // stays open and the patient isn't sent home yet.
        if (!ServiceManager.GetService<CurrencyService>().TryBuy(
            CurrencyType.Diamonds, Constants.AnimalTreatmentExtensionCost, Account.IncreaseAnimalTreatmentExtendAmount))
        {
            return;
        }

        // Has to be set before Close, because OnBeforeClose reads it.
        isExtended = true;
        Treatments.ExtensionBought();
        Close();
    }

    /// <summary>Each step counts the same, however many levels it has.</summary>
    private void ShowProgress()
    {
        var progress = Account.GetAnimalTreatmentProgress().FinishedLevelIds;
        // With one finished step of one level and two untouched steps of five, the bar stands at a
        // third, not at 1 of 11. Average throws on an empty list, so there must be at least one
        // step.
        bar.Show(Data.Steps.Average(step => Treatment.PercentOf(step.LevelIds, progress)), Data.Steps.Count);
        stepNames.Show(Data.Id, [.. Data.Steps.Select(step => step.LevelIds)], progress);
    }
}
