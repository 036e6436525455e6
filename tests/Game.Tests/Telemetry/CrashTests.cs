/*
 * Lets the game fail in several ways and checks the reports that reach a local server, the error
 * file and the saved progress. The constructor starts the game and makes sure that nothing has
 * been reported yet, so whatever a test finds in Reported is its own doing. Failures come from a
 * coroutine, a popup's closing action, another thread, plain log calls and the handler for fatal
 * errors.
 */
using System.Collections;

namespace Pelorin.Tests.Telemetry;

public sealed class CrashTests : IDisposable
{
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private readonly ListeningServer server = new();
    private readonly PatientHttp http = new();
    private readonly Machine machine;

    public CrashTests()
    {
        machine = new() { Network = http };
        machine.Set($$"""{ "Crashes": { "Url": "{{server.Address}}/crashes", "Secret": "pepper" } }""");
        machine.Start();
        machine.StepSeconds(1);
        Assert.Empty(server.Heard);
    }

    /// <summary>
    /// Looked up at each use, so that it belongs to the services of the current start.
    /// </summary>
    private static ExtendedExceptionModule Reports => ServiceManager.GetService<PLExceptionService>().GetModule();

    private List<string> Reported => [.. server.HeardAt("/crashes").Select(report => (string)report["Message"]!)];

    private string ErrorFile => File.ReadAllText(machine.FileOf("error.log"));

    public void Dispose()
    {
        machine.Dispose();
        server.Dispose();
        http.Dispose();
    }

    [Fact]
    public void EachCrashGivesOneSignedReportAndTheGameGoesOn()
    {
        Reports.Run(CrashLater());
        // The coroutine throws only after its first yield, so the game has to step on before there
        // is a crash.
        machine.StepSeconds(0.1);
        CloseWhatFails();
        var thread = new Thread(() => Log.Error("from afar"));
        thread.Start();
        // Joined so that the error from the other thread is logged before the warning, which must
        // bring no report.
        thread.Join();
        Log.Warning("no error: at all");
        machine.StepSeconds(0.1);

        // In containers home may be "/" or nowhere, and tells no name.
        var folder = Home.Length > 1 ? "~/pictures" : $"{Home}/pictures";
        // The order counts too. The path in the second message is expected with the home folder
        // shortened to a tilde, so that the user's name stays out of reports.
        Assert.Equal(["no steps", $"no popup in {folder}", "from afar"], Reported);
        var report = server.HeardAt("/crashes").First();
        Assert.Equal(
            ["Game", "Message", "FullMessage", "Code", "Signature", "DeviceId", "DeviceType", "DeviceModel", "OperatingSystem", "AppVersion",
                "EngineVersion", "PlayerID", "PlayerString", "ServerType", "PaymentId", "SupporKey", "SessionId", "Context"],
            report.AsObject().Select(member => member.Key));
        // The signature is the SHA-1, in lowercase hex, of a fixed prefix, the full message and
        // the configured secret. A change to any of them, or to their order, breaks it.
        Assert.Equal(Sha1($"pelorin{report["FullMessage"]}pepper"), (string?)report["Signature"]);
        Assert.Equal("0", (string?)report["PlayerID"]);
        Assert.StartsWith("minigamescene", (string?)report["Context"]);
        machine.Quit();
        Assert.Contains("from afar", ErrorFile);
    }

    [Fact]
    public void OneThatComesInEveryFrameIsReportedElevenTimesAMinute()
    {
        // Exceptions of a type marked as harmless are logged below as often as the others but must
        // not be reported.
        Reports.AddToHarmless(typeof(TimeoutException));
        for (var i = 0; i < 30; i++)
        {
            Log.Exception(new InvalidOperationException("again"), "a test");
            Log.Exception(new TimeoutException("never mind"), "a test");
            machine.StepSeconds(0.1);
        }

        // Thirty equal errors within about three seconds give eleven reports; the other nineteen
        // are dropped and don't come later.
        Assert.Equal(Enumerable.Repeat("again", 11), Reported);
        // Longer than the minute for which the limit holds, so the next error is reported again as
        // the twelfth.
        machine.StepSeconds(62);
        Log.Exception(new InvalidOperationException("again"), "a test");
        machine.StepSeconds(0.1);
        Assert.Equal(12, Reported.Count);
    }

    [Fact]
    public void WhenTheGameItselfFailsItSavesReportsAndSaysSo()
    {
        // Not saved here, so the 42 found after the restart can only have been saved by the
        // handling of the fatal error.
        Machine.Account.GenericSet("Last", 42, save: false);
        Assert.Equal("Pelorin has to close. Your progress is saved.", FatalError.Handle(machine.Runtime, new InvalidOperationException("the end")));
        // No step lies between, so the report must have been sent before Handle returned.
        Assert.Equal(["the end"], Reported);
        Assert.Contains("the end", ErrorFile);

        machine.StartServices();
        Assert.Equal(42, Machine.Account.GenericGet("Last", 0));
    }

    private void CloseWhatFails()
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(
            new() { CloseAnimationFinishedAction = () => throw new InvalidDataException($"no popup in {Home}/pictures") });
        // Time for the popup to open, and after the click for its closing animation to end,
        // because the action that throws runs only then.
        machine.StepSeconds(2);
        popups.Get<AllowCancelPopup>()!.OnClickClose();
        machine.StepSeconds(2);
    }

    private static IEnumerator CrashLater()
    {
        yield return null;
        throw new InvalidOperationException("no steps");
    }

    private static string Sha1(string text) =>
        Convert.ToHexStringLower(System.Security.Cryptography.SHA1.HashData(System.Text.Encoding.UTF8.GetBytes(text)));
}
