using System.Collections;

namespace Vostrel.FullscreenPopups;

/// <summary>A campaign: a large picture with a button, and with words only where it ends some time.</summary>
public sealed partial class PaymentEventPopup : PopupBase<PaymentEventPopupData>
{
    private Routine? timer;

    public override ClinicBars HiddenInClinic => ClinicBars.All;

    private PaymentEventData Campaign => Data.EventData;

    protected override void OnBeforeOpen()
    {
        closeButton.Node.Active = !Campaign.ForceConfirmation;
        button.Text = Data.ButtonText;
        ShowPictures();
        ShowEnd();
        timer = Campaign.ShowTimer ? Run(CountDown()) : null;
    }

    protected override void OnBeforeClose() => timer?.Stop();

    /// <summary>Whoever showed it may be gone by now: each visit of the clinic has a service of its own.</summary>
    private void OnClickConfirm()
    {
        var campaign = Campaign;
        Close();
        ServiceManager.FindService<PaymentEventService>()?.Confirm(campaign);
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            ShowEnd();
        }
    }

    private void ShowEnd()
    {
        var now = Runtime.Platform.Device.Clock.GetLocalNow().DateTime;
        endText.Text = Campaign.TranslatedText.Replace(CampaignTexts.TimeMark, Campaign.GetRemainingTime(now));
    }
}
