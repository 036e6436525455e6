/*
 * Counts down to the first patient and sells the skip of that wait. While the popup is open, the
 * service's tick drives UpdateTimer. BuySkip sends a player who can't pay to the bank, and
 * otherwise takes the price and tells the service in one save.
 */
using System.Globalization;

namespace Pelorin.UI.Popups;

/// <param name="WaitTime">Until the first patient comes.</param>
public sealed record AnimalTreatmentTeaserPopupData(TimeSpan WaitTime) : IPopupData;

/// <summary>The first patient is on its way. It comes at once for those who pay.</summary>
public sealed partial class AnimalTreatmentTeaserPopup : PopupBase<AnimalTreatmentTeaserPopupData>, IUniquePopup
{
    private bool isBought;

    public override bool ShowsCurrencies => true;

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static int SkipPrice => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().AnimalTreatmentSkipPrice;

    protected override void OnBeforeOpen()
    {
        if (Account.GetAnimalTreatmentUnlocked())
        {
            // The patient has come while another popup was in the way.
            ForceCloseInstant();
            return;
        }

        // Without this, a popup that opens again after a purchase would ignore the button.
        isBought = false;
        ShowTexts();
        skipButton.Show(CurrencyType.Diamonds, SkipPrice);
        UpdateTimer(Data.WaitTime);
        Treatments.OnUnlockWaitTimeTick += UpdateTimer;
    }

    /// <summary>
    /// Raises a negative number to 0 and keeps any other: -1 becomes 0, while 5 stays 5, so a
    /// patient already introduced isn't forgotten.
    /// </summary>
    protected override void OnBeforeClose() => Account.SetIntroducedPatient(Math.Max(0, Account.GetIntroducedPatient()));

    /// <summary>
    /// Removing a handler that was never added does nothing, so the early return in OnBeforeOpen
    /// needs no special case.
    /// </summary>
    protected override void OnAfterClose() => Treatments.OnUnlockWaitTimeTick -= UpdateTimer;

    private void UpdateTimer(TimeSpan left)
    {
        var time = left < TimeSpan.Zero ? TimeSpan.Zero : left;
        // Whole days are counted as hours: 1 day, 2 hours, 5 minutes and 9 seconds give 26:05:09.
        // A time below zero shows 00:00:00.
        timerText.Text = TreatmentText.Get("teaser_time", $"{(int)time.TotalHours:00}:{time:mm\\:ss}");
    }

    private void BuySkip()
    {
        var currencies = ServiceManager.GetService<CurrencyService>();
        if (isBought)
        {
            return;
        }

        if (!currencies.CanAfford(CurrencyType.Diamonds, SkipPrice))
        {
            ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Diamonds, closeOthers: true);
            return;
        }

        // Set before paying, so that another click ends at the check above and doesn't pay twice.
        isBought = true;
        // The price and the skip belong in the same save, so that neither is stored without the
        // other.
        Account.SaveTogether(() =>
        {
            currencies.SubtractCurrency(CurrencyType.Diamonds, SkipPrice);
            Treatments.SkipWasBought();
        });
    }
}
