/*
 * Walks through the pages of the consent question and takes a picture of each. The machine starts
 * without consent, Start runs it until the popup is open, Press moves on by a button's caption,
 * and Look lets a second pass before the picture. The pages about the age need an American
 * culture, which Dispose takes back.
 */
using System.Globalization;
using Pelorin.Manager.Popup;
using Pelorin.Tests.Savegame;
using Pelorin.Tests.Ui;
using Vostrel.Engine.Interface;
using Vostrel.Services;
using Vostrel.Services.SdkConsent;

namespace Pelorin.Tests.Telemetry;

/// <summary>Every page of the first question that a player meets, before the loading screen.</summary>
public sealed class ConsentLookTests : IDisposable
{
    private readonly Machine machine = new() { HasConsent = false };
    private readonly CultureInfo usualCulture = CultureInfo.CurrentCulture;

    private static SDKAndroidDefaultPopup? Popup => ServiceManager.GetService<PLPopupService>().Get<SDKAndroidDefaultPopup>();

    public void Dispose()
    {
        CultureInfo.CurrentCulture = usualCulture;
        machine.Dispose();
    }

    [Fact]
    public void Question()
    {
        Start();
        Look("start");
        Press("Let me choose");
        Look("switches");
        // The open popup has to go first, so that the service can show a new one with two entries
        // highlighted.
        Popup!.ForceCloseInstant();
        ServiceManager.GetService<SDKConsentService>().ShowAndroidPopupWithHighlight([SDKIdentifier.GoogleFirebase, SDKIdentifier.Adjust]);
        Look("highlight");
    }

    [Fact]
    public void Age()
    {
        // Must be set before the start, as the culture decides whether the age is asked for.
        CultureInfo.CurrentCulture = new("en-US");
        Start();
        Look("age");
        Popup!.Node.GetInChildren<InputField>()!.Text = "12";
        Look("age-written");
        Press("Ok");
        Look("age-too-young");
    }

    private static void Press(string caption) =>
        Popup!.Node.GetAllInChildren<Button>().Single(button => button.Caption?.Text == caption).Click();

    private void Start() => machine.StartUntil(() => Popup is { IsOpen: true });

    private void Look(string page)
    {
        machine.StepSeconds(1);
        PopupPictures.Take(machine.Host, "consent-" + page);
    }
}
