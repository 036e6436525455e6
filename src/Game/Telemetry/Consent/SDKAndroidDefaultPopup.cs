/*
 * Runs the consent popup from its opening to the stored answer. OnBeforeOpen prepares texts and
 * rows, and ShowPage picks the page from showsSwitches and the age state in SDKConsentService.
 * Confirming hands the state of each row to Store and closes; OnAfterClose then tells the service,
 * whose Initialize may be waiting for it.
 */
using System.Globalization;

namespace Vostrel.Services.SdkConsent;

/// <summary>Asks who may follow what the player does: all at once, or one by one. Some players are asked for their age first.</summary>
public sealed partial class SDKAndroidDefaultPopup : PopupBase<SDKPopupData>
{
    private bool showsSwitches;

    private static SDKConsentService Consent => ServiceManager.GetService<SDKConsentService>();

    /// <summary>It has to be answered.</summary>
    public override void OnClickClose()
    {
    }

    protected override void OnBeforeOpen()
    {
        showsSwitches = Data.SdksToHighlight != null;
        ShowTexts();
        foreach (var row in sdkToggles)
        {
            row.Setup(Data.SdksToHighlight?.Contains(row.SdkIdentifier) == true);
        }

        // Has to follow the loop, because it reads the states and locks that Setup has just given
        // the rows.
        ShowWhetherAllAreOn();
        ageInput.SetSilently("");
        ShowPage();
    }

    protected override void OnAfterClose() => Consent.OnPopupClosed();

    private void OnAndroidOKButtonClicked()
    {
        Consent.Store(sdkToggles.Select(row => (row.SdkIdentifier, row.IsOn)));
        Close();
    }

    private void OnAndroidConfigureButtonClicked()
    {
        showsSwitches = true;
        ShowPage();
    }

    private void OnAndroidToggleAllButtonClicked(bool isOn)
    {
        foreach (var row in sdkToggles)
        {
            row.Choose(isOn);
        }
    }

    /// <summary>
    /// Locked rows don't count, so one that is locked and off leaves the box ticked, as does an
    /// empty list.
    /// </summary>
    private void ShowWhetherAllAreOn() => allToggle.SetSilently(sdkToggles.TrueForAll(row => row.IsOn || !row.CanBeChosen));

    private static void OnAndroidInfoButtonClicked() => Runtime.Platform.Browser.Open(
        GameSettings.Current.MakerPrivacyUrl.Replace("{0}", LanguageService.SystemLanguage.GetLanguageCode().ToLowerInvariant()));

    private void OnAgeWritten(string text)
    {
        if (Runtime.Input.WentDown(Key.Enter))
        {
            OnAgeConfirmed();
        }
    }

    private void OnAgeConfirmed()
    {
        // NumberStyles.None takes bare digits only, so an empty field ends here and no age is
        // stored.
        if (!int.TryParse(ageInput.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var years))
        {
            return;
        }

        Consent.SetGivenAge(years);
        ShowPage();
        // When only the age was missing, 13 stores the switches as they stand and closes, while 12
        // leads to the page with the quit button.
        if (!Data.NeedsConsent && !Consent.ShouldCheckAge)
        {
            OnAndroidOKButtonClicked();
        }
    }

    private void ShowPage()
    {
        // IsTooYoung is false while no age is stored, so the age page comes first.
        var asksForAge = Consent.ShouldCheckAge;
        responseView.Active = asksForAge && Consent.IsTooYoung;
        ageView.Active = asksForAge && !Consent.IsTooYoung;
        startView.Active = !asksForAge && !showsSwitches;
        configureView.Active = !asksForAge && showsSwitches;
        ageButton.Node.Active = ageInput.Text.Length > 0;
    }
}
