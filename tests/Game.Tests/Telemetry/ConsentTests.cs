/*
 * Checks when the consent question appears, what its answers allow, and that a given answer
 * outlasts a restart. The machine starts without consent, and StartAsking brings it to the open
 * popup while loading is still held back. Tests then work the popup through its captions and
 * toggles and read the result from the consent service. Popup, Error and Allowed look up the
 * current services at each use, so they stay right after a restart within a test.
 */
using System.Globalization;

namespace Pelorin.Tests.Telemetry;

public sealed class ConsentTests : IDisposable
{
    private readonly Machine machine = new() { HasConsent = false };
    private readonly CultureInfo usualCulture = CultureInfo.CurrentCulture;

    private static SDKConsentService Consent => ServiceManager.GetService<SDKConsentService>();

    private static SDKAndroidDefaultPopup? Popup => ServiceManager.GetService<PLPopupService>().Get<SDKAndroidDefaultPopup>();

    private static ErrorTextPopup? Error => ServiceManager.GetService<PLPopupService>().Get<ErrorTextPopup>();

    /// <summary>
    /// Evaluated anew at each enumeration, in the order in which the project lists its SDKs.
    /// </summary>
    private static IEnumerable<SDKIdentifier> Allowed => SDKConsentService.GetSDKsInProject().Where(Consent.HasUserAllowedToTrack);

    public void Dispose()
    {
        CultureInfo.CurrentCulture = usualCulture;
        machine.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFirstStartWaitsForAnAnswerAndNoOtherAsksAgain(bool allowsAll)
    {
        StartAsking();
        Assert.Empty(Allowed);

        if (!allowsAll)
        {
            Press("Let me choose");
            // This flips the toggle for all as well, and that one may act on the others; setting
            // it to off afterwards gives the same end whatever the order of the clicks.
            Popup!.Node.GetAllInChildren<Toggle>().ForEach(toggle => toggle.Click());
            Popup!.Node.GetAllInChildren<Toggle>().Single(toggle => toggle.Node.Name == "all").IsOn = false;
        }

        Press("OK");
        // Copied to a list, because Allowed would otherwise ask the services of the next start and
        // compare them with themselves.
        var answer = Allowed.ToList();
        Assert.Equal(allowsAll, answer.Contains(SDKIdentifier.GoogleFirebase));
        // Adjust stays allowed even with everything switched off, so only GoogleFirebase tells the
        // two cases apart.
        Assert.Contains(SDKIdentifier.Adjust, answer);

        // Killed at that moment, without a chance to write anything more.
        machine.Start();
        Assert.Null(Popup);
        Assert.Equal(answer, Allowed);
    }

    [Fact]
    public void OneThatIsNewIsAskedForAndStartsSwitchedOff()
    {
        StartAsking();
        Press("OK");
        // Without its stored answer this SDK counts as new at the next start. On a first question
        // a plain OK allows it, but here the same OK must leave it out.
        machine.Runtime.Platform.Preferences.Delete("vostrel_com.vostrel.pelorin_GoogleFirebase_allowed_to_track");
        machine.Quit();

        StartAsking();
        Press("OK");
        Assert.Equal([SDKIdentifier.Adjust, SDKIdentifier.GooglePlayGamesSDK, SDKIdentifier.EngineAnalytics], Allowed);
    }

    [Fact]
    public void WhoIsTooYoungIsSentAwayEveryTime()
    {
        CultureInfo.CurrentCulture = new("en-US");
        StartAsking();
        Answer("12");
        // Answer has led to the page for those too young, whose OK ends the game. The second round
        // presses OK without entering an age again, so it passes only if the refusal was
        // remembered over the restart.
        for (var start = 0; start < 2; start++)
        {
            Press("OK");
            machine.StepSeconds(0.1);
            Assert.True(machine.Runtime.HasEnded);
            StartAsking();
        }

        Assert.Empty(Allowed);
    }

    [Fact]
    public void WhoIsOldEnoughSaysSoOnce()
    {
        CultureInfo.CurrentCulture = new("en-US");
        StartAsking();
        // The lowest age that gets through; 12 is turned away in the test above.
        Answer("13");
        Press("OK");
        machine.StepUntil(() => machine.SceneName != "Loading");

        machine.Start();
        Assert.Null(Popup);
    }

    [Fact]
    public void NobodyIsAskedBeforeAnotherPopupIsClosed()
    {
        // With this setting the start brings up an error popup, which must keep the question back
        // until it is closed.
        machine.Set("""{"Platform": {"Network": 0}}""");
        machine.StartUntil(() => Error is { IsOpen: true });
        machine.StepSeconds(3);
        Assert.Null(Popup);

        Error!.OnClickClose();
        machine.StepUntil(() => Popup is { IsOpen: true });
    }

    [Fact]
    public void AllAreAllowedOnlyWhileEachIs()
    {
        StartAsking();
        Press("Let me choose");
        var toggles = Popup!.Node.GetAllInChildren<Toggle>();
        // The last toggle stands for all. Single demands that just one visible switch can be
        // changed by the player, and that one alone decides the state of the last.
        var (all, free) = (toggles[^1], toggles.Single(toggle => toggle.Interactable && toggle.Node.Name == "switch" && toggle.Node.ActiveInHierarchy));
        foreach (var isOn in new[] { false, true })
        {
            // Both begin switched on, so the first click turns them off and the second on again.
            free.Click();
            Assert.Equal((isOn, isOn), (free.IsOn, all.IsOn));
        }
    }

    [Fact]
    public void WhoHasNoBrowserIsToldWhereThePageIs()
    {
        machine.HasBrowser = false;
        StartAsking();
        Press("Let me choose");
        Press("More about it");
        machine.StepUntil(() => Error is { IsOpen: true });
        Assert.Contains(Error!.Node.GetAllInChildren<Label>(), label => label.Text.Contains("https://www.vostrel.example/en/privacy"));
        PopupPictures.Take(machine.Host, "no-browser");

        Error!.Node.GetAllInChildren<Button>().Single(button => button.Caption?.Text == "OK").Click();
        machine.StepSeconds(1);
        Assert.Null(Error);
        // Closing the message must leave the question beneath it open, since it is still
        // unanswered.
        Assert.True(Popup!.IsOpen);
    }

    [Fact]
    public void EveryPageOfTheQuestionHasRoomForItsTexts()
    {
        StartAsking();
        Look("start");
        Press("Let me choose");
        Look("switches");
        Popup!.ForceCloseInstant();
        Consent.ShowAndroidPopupWithHighlight([SDKIdentifier.GoogleFirebase, SDKIdentifier.Adjust]);
        Look("highlight");
    }

    [Fact]
    public void EveryPageAboutTheAgeHasRoomForItsTexts()
    {
        CultureInfo.CurrentCulture = new("en-US");
        StartAsking();
        Look("age");
        Popup!.Node.GetInChildren<InputField>()!.Text = "12";
        Look("age-written");
        Press("OK");
        Look("age-too-young");
    }

    /// <summary>
    /// Single throws unless exactly one button bears the caption, so a missing or doubled button
    /// fails the test here.
    /// </summary>
    private static void Press(string caption) =>
        Popup!.Node.GetAllInChildren<Button>().Single(button => button.Caption?.Text == caption).Click();

    private static void Answer(string age)
    {
        Popup!.Node.GetInChildren<InputField>()!.Text = age;
        Press("OK");
    }

    private void Look(string page)
    {
        machine.StepSeconds(1);
        PopupPictures.Take(machine.Host, "consent-" + page);
    }

    private void StartAsking()
    {
        machine.StartUntil(() => Popup is { IsOpen: true });
        // Five more seconds without an answer show that loading really waits, and is not just
        // slower than the popup.
        machine.StepSeconds(5);
        Assert.False(ServiceManager.GetService<LoadingService>().EveryThingInitialized);
    }
}
