/*
 * Runs the game on a test machine whose attribution and analytics addresses lead to a local
 * listening server, and checks which messages arrive there with and without consent. A test starts
 * the services, makes messages through Win or the attribution service and then reads what the
 * server heard. Consent is set in two places: through the consent service while the game runs, and
 * through the refused set for a start.
 */
namespace Pelorin.Tests.Telemetry;

public sealed class AttributionTests : IDisposable
{
    private readonly ListeningServer server = new();
    private readonly PatientHttp http = new();
    private readonly Machine machine;
    private readonly HashSet<SDKIdentifier> refused = [];

    public AttributionTests()
    {
        machine = new()
        {
            Network = http,
            Prepare = platform =>
            {
                // The set is read when this runs, not when it is built, so a refusal that a test
                // adds later counts from the next run on.
                foreach (var identifier in refused)
                {
                    new ConsentAnswers(platform)[identifier] = false;
                }
            },
        };
        machine.Set($$"""
            { "Attribution": { "Url": "{{server.Address}}/attribution", "LevelAchievedEventToken": "level" }, "Analytics": { "Url": "{{server.Address}}/analytics" } }
            """);
    }

    private static AdjustService Attribution => ServiceManager.GetService<AdjustService>();

    private List<string?> Events => [.. server.HeardAt("/attribution").Select(told => (string?)told["event"])];

    public void Dispose()
    {
        machine.Dispose();
        server.Dispose();
        http.Dispose();
    }

    [Fact]
    public void AfterARefusalNothingReachesTheAnalyticsAlsoAfterARestart()
    {
        machine.StartServices();
        Win(1);
        Assert.Equal(1, (int)Assert.Single(server.HeardAt("/analytics"))["level"]!);

        ServiceManager.GetService<SDKConsentService>().SetUserHasAllowedToTrack(SDKIdentifier.GoogleFirebase, false);
        // The service tells only the running game; the set repeats the refusal for the restart
        // below.
        refused.Add(SDKIdentifier.GoogleFirebase);
        Win(2);
        machine.Quit();
        machine.StartServices();
        Win(3);
        Assert.Single(server.HeardAt("/analytics"));
        Assert.Equal(["level", "level", "level"], Events);
    }

    [Fact]
    public void WithoutConsentFiftyMessagesWaitInTheSavegameUntilThereIsOne()
    {
        refused.Add(SDKIdentifier.Adjust);
        machine.StartServices();
        Win(5);
        Attribution.AutoSendPurchase("receipt-1", 4.99, "EUR");
        for (var level = 6; level < 100; level++)
        {
            Attribution.SendLevelUp(level);
        }

        // By now 96 calls have asked for a message: level 5, the purchase and the 94 levels from 6
        // to 99.
        machine.StepSeconds(40);
        machine.Quit();
        machine.StartServices();
        machine.StepSeconds(40);
        // Counted after a restart, so these come from the save. The first three heard below are
        // level 5 and the two messages of the purchase, which shows that the oldest are kept and
        // later ones dropped.
        Assert.Equal(50, Attribution.Waiting.Count);
        Assert.Empty(Events);

        ServiceManager.GetService<SDKConsentService>().SetUserHasAllowedToTrack(SDKIdentifier.Adjust, true);
        machine.StepUntil(() => Attribution.Waiting.Count == 0);
        Assert.Equal(50, Events.Count);
        Assert.Equal(["level", "p3xj8m"], Events.Take(2));
        var purchase = server.HeardAt("/attribution").ElementAt(2);
        Assert.Equal((4.99, "EUR", "receipt-1"), ((double)purchase["revenue"]!, (string?)purchase["currency"], (string?)purchase["transactionId"]));
        Assert.Equal("5", (string?)server.HeardAt("/attribution").First()["parameters"]!["value"]);
    }

    [Fact]
    public void AMessageWaitsForAServerThatIsAwayOrInTrouble()
    {
        machine.StartServices();
        server.Shut();
        Win(1);
        // Set before the server opens, so that no new try can meet the default answer of 200.
        server.Answer = _ => (500, "");
        server.Open();
        machine.StepSeconds(40);
        Assert.NotEmpty(Attribution.Waiting);

        server.Answer = _ => (200, "");
        machine.StepSeconds(40);
        Assert.Empty(Attribution.Waiting);
    }

    private void Win(int level)
    {
        Machine.Account.SetFinishedLevels([.. Enumerable.Range(1, level)]);
        machine.StepSeconds(0.5);
    }
}
