/*
 * Checks the way of the game's statistics from the log calls through a queue, which a file keeps
 * between runs, to batches on a local server. The constructor points the game at the server and
 * lets it confirm every record. Tests log records, use WaitForBatch to get them sent, and read
 * them back through Told and Levels, which list what was heard in order and with repetitions.
 * Start must be used where the file of an earlier run matters, because it waits until that file
 * has been read.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Vostrel.Core.Stats;

namespace Pelorin.Tests.Telemetry;

public sealed class StatisticsTests : IDisposable
{
    private const string QueueFile = "GameStatsLog2.dat";

    private readonly ListeningServer server = new();
    private readonly PatientHttp http = new();
    private readonly Machine machine;

    public StatisticsTests()
    {
        machine = new() { Network = http };
        machine.Set($$"""{ "Statistics": { "LiveUrl": "{{server.Address}}", "LiveApiKey": "secret" } }""");
        server.Answer = records => Confirm(records, _ => 200);
    }

    private static LoggingHandler Statistics => ServiceManager.GetService<PLGameStatsService>().LoggingHandler;

    /// <summary>The levels that were told of, with repetitions.</summary>
    private IEnumerable<int> Levels => Told("level").Select(record => (int)record["value"]!);

    public void Dispose()
    {
        machine.Dispose();
        server.Dispose();
        http.Dispose();
    }

    [Fact]
    public void LevelsAPurchaseAndASceneOfTheStoryArriveAsTheServerWantsThem()
    {
        Start();
        for (var level = 1; level <= 10; level++)
        {
            // The account is given all levels up to this one each time, yet only the new one may
            // be told of, so ten calls give ten records.
            Machine.Account.SetFinishedLevels([.. Enumerable.Range(1, level)]);
        }

        Statistics.LogPayment("com.vostrel.pelorin.coins", "default", "OwnStore", "EUR", 120, forced: true);
        ServiceManager.GetService<PLPlayerStatService>()
            .OnGameStatNotification(new(StatAction.Play, StatTarget.Cutscene, 7), 1, true, 0, 0, null);
        WaitForBatch();

        Assert.Equal(Enumerable.Range(1, 10), Levels);
        var payment = Assert.Single(Told("payment"));
        Assert.Equal(("EUR", 120, "OwnStore"), ((string?)payment["currency"], (int)payment["coins"]!, (string?)payment["store"]));
        var scene = Assert.Single(Told("log"), record => (string?)record["action"] == "Play");
        Assert.Equal(("Cutscene", "7", 1), ((string?)scene["target"], (string?)scene["item"], (int)scene["value"]!));
        Assert.All(server.Heard, request =>
        {
            Assert.Equal(("/batch", "secret"), (request.Path, request.Key));
            var records = request.Body.AsArray();
            // A batch is framed by a player record at its start and a session record at its end,
            // and the support key of the first is the player id of them all.
            Assert.Equal(("player", "session"), ((string?)records[0]!["batchType"], (string?)records[^1]!["batchType"]));
            var supportKey = (string?)records[0]!["supportKey"];
            Assert.All(records, record => Assert.Equal(supportKey, (string?)record!["playerId"]));
        });
    }

    [Fact]
    public void ThePlayersLanguageIsToldByTheNameThatTheSavegameServerKnowsToo()
    {
        // Set before the start. Croatian is expected under the shared name below and not under one
        // of its own.
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("hr-HR");
        Start();
        WaitForBatch();
        Assert.Equal("serbocroatian", (string?)Told("language").First()["language"]);
    }

    [Fact]
    public void WhatTheServerHasConfirmedIsNeverSentAgainAndAllElseComesLater()
    {
        Start();
        Statistics.LogLevel(1, forced: false);
        WaitForBatch();

        server.Shut();
        Statistics.LogLevel(2, forced: false);
        WaitForBatch();
        // Level 2 could not be delivered, so quitting has to leave it in the file for the next
        // start.
        machine.Quit();

        // It is back, but busy: nobody asks again within a minute.
        server.Open();
        server.Answer = _ => (503, "");
        Start();
        machine.StepUntil(() => Levels.Contains(2));
        var asked = server.Heard.Count;
        machine.StepSeconds(50);
        Statistics.LogLevel(3, forced: false);
        machine.StepSeconds(1);
        // After a 503 the game holds back for a minute: 51 seconds and a new record later, no
        // further request has come.
        Assert.Equal(asked, server.Heard.Count);

        // Some it can't take now, some never.
        server.Answer = records => Confirm(records, record => (int?)record["value"] == 2 ? 500 : 404);
        // Together with the 51 seconds above this passes the minute, so sending begins again.
        machine.StepSeconds(12);
        Statistics.LogLevel(4, forced: false);
        WaitForBatch();
        server.Answer = records => Confirm(records, _ => 200);
        Statistics.LogLevel(5, forced: false);
        WaitForBatch();
        machine.Quit();

        Start();
        WaitForBatch();
        // Level 2 is heard four times: once answered with 503, twice with 500, and at last
        // confirmed. Levels 3 and 4 got a 404, which is final, so they come only once, as do the
        // confirmed 1 and 5.
        Assert.Equal([1, 2, 2, 3, 4, 2, 2, 5], Levels);
        Assert.Equal("", File.ReadAllText(machine.FileOf(QueueFile)));
    }

    [Fact]
    public void TheFileKeepsTheNewestRecordsAndDropsWhatIsTooOld()
    {
        var now = TestClock.Shared.GetUtcNow();
        // The values are the positions in this list: 0 to 9 are too old, the next ones are five
        // more than the file may hold, and the last lies 15 hours in the future.
        var times = Enumerable.Repeat(now.AddDays(-32), 10)
            .Concat(Enumerable.Repeat(now.AddDays(-30), RequestQueue.MostRequests + 5))
            .Append(now.AddHours(15));
        // The last line breaks off in the middle, as after a crash while writing, and must not
        // keep the others from being read.
        File.WriteAllLines(machine.FileOf(QueueFile), times.Select((time, value) =>
            $$"""/level {"value":{{value}},"timestamp":{{time.ToUnixTimeMilliseconds()}}}""").Append("/level {\"val"));
        // With no server to take them, the records have to stay in the file.
        server.Shut();

        Start();
        Statistics.LogLevel(-1, forced: false);
        machine.StepSeconds(3);
        machine.Quit();

        var kept = File.ReadAllLines(machine.FileOf(QueueFile)).Where(line => line.Contains("\"value\":")).ToList();
        Assert.Equal(RequestQueue.MostRequests, File.ReadAllLines(machine.FileOf(QueueFile)).Length);
        // Of those that are young enough, 10 to 14 are the surplus, so 14 must be gone, and so
        // must the one from the future. The comma keeps 14 from matching 140.
        Assert.DoesNotContain(kept, line => line.Contains("\"value\":14,") || line.Contains($"\"value\":{RequestQueue.MostRequests + 15},"));
        Assert.Contains("\"value\":-1", File.ReadAllText(machine.FileOf(QueueFile)));
    }

    [Fact]
    public void WithoutAnAddressNothingIsKeptAndBeforeTheQuestionNothingIsSent()
    {
        machine.Prepare = platform => new ConsentAnswers(platform).WasAsked = false;
        machine.StartUntil(() => ServiceManager.GetService<PLPopupService>().Get<SDKAndroidDefaultPopup>() is { IsOpen: true });
        Statistics.LogLevel(1, forced: false);
        machine.StepSeconds(5);
        Assert.Empty(server.Heard);
        machine.Quit();
        // Deleted only after quitting, which may write it; a file found at the end would then come
        // from the run without an address.
        File.Delete(machine.FileOf(QueueFile));

        machine.Prepare = null;
        machine.Set("{}");
        Start();
        Statistics.LogLevel(1, forced: false);
        machine.StepSeconds(5);
        machine.Quit();
        Assert.False(File.Exists(machine.FileOf(QueueFile)));
    }

    [Fact]
    public void WhatHappensAfterAnotherAccountHasComeByCodeIsToldOfItsPlayer()
    {
        var saves = new SmallServer();
        saves.Answers["/api/savegame/loadbytoken"] = _ => new()
        {
            ["sgId"] = "other", ["newSignKey"] = "secret", ["supportKey"] = "OTHER", ["blobs"] = new JsonArray(), ["userBlobs"] = new JsonArray(),
        };
        // Statistics still go to the listening server, while requests for the savegame are
        // answered by the small one.
        machine.Network = new Fork(server.Address, http, saves);
        // The settings of the small server lose their opening brace, so that their members and
        // closing brace complete this object.
        machine.Set($$"""{ "Statistics": { "LiveUrl": "{{server.Address}}", "LiveApiKey": "secret" }, {{SmallServer.Settings.Trim()[1..]}}""");
        Start();
        ServiceManager.GetService<SaveLoadService>().LoadByToken("good");
        // The record must be logged after the account has changed, or it would rightly bear the
        // old player's key.
        machine.StepUntil(() => ServiceManager.GetService<SavegameService>().UserData.SupportKey == "OTHER");
        Statistics.LogLevel(7, forced: false);
        WaitForBatch();
        Assert.Equal("OTHER", (string?)Told("level").Single(record => (int)record["value"]! == 7)["playerId"]);
    }

    /// <summary>
    /// Only the first row is sound. The others differ from it in a single field, so a failing row
    /// points to the rule that broke.
    /// </summary>
    [Theory]
    [InlineData("Play", "Level", "1", 0, 0, true)]
    [InlineData("Up", "Level", "1", 0, 0, false)]
    [InlineData("Play it", "Level", "1", 0, 0, false)]
    [InlineData("Play", "Level", "a.b", 0, 0, false)]
    [InlineData("Play", "", "1", 0, 0, false)]
    [InlineData("Play", "Level", null, 0, 0, false)]
    [InlineData("Play", "Level", "1", -1, 0, false)]
    [InlineData("Play", "Level", "1", 0, -1, false)]
    public void OnlyWhatTheServerWouldTakeIsSent(string action, string target, string? item, int value, int currency, bool isSound)
    {
        _ = new Runtime();
        var request = new LogRequest(new() { Action = action, Target = target, Item = item, Value = value, CurrencyId = currency });
        Assert.Equal(isSound, RequestCheck.FindFault(request) is null);
    }

    /// <summary>
    /// The request as a whole always succeeds with 200; the verdict on a record stands in its own
    /// entry, at the same position as the record in the batch.
    /// </summary>
    private static (int Status, string Text) Confirm(JsonNode records, Func<JsonNode, int> status) => (200, new JsonObject
    {
        ["batch"] = new JsonArray([.. records.AsArray().Select(record => new JsonObject
        {
            ["success"] = status(record!) == 200, ["statusCode"] = status(record!),
        })]),
    }.ToJsonString());

    private IEnumerable<JsonNode> Told(string kind) => server.Heard.SelectMany(request => request.Body.AsArray())
        .Where(record => (string?)record!["batchType"] == kind)!;

    /// <summary>The file of the last run is read beside the game, which runs much faster here than its machine.</summary>
    private void Start()
    {
        machine.StartServices();
        // Without an address there may be no handler, and then there is nothing to wait for.
        if (machine.Runtime.Find<GameStatsHandler>() is { } handler)
        {
            SpinWait.SpinUntil(() => handler.Queue.IsComplete);
        }
    }

    /// <summary>Long enough for the next one, which any record brings on its way.</summary>
    private void WaitForBatch()
    {
        machine.StepSeconds(21);
        // This record only sets off the batch, and those logged before go with it. It is no level,
        // so Levels stays as the tests expect.
        Statistics.LogCustom("tick", 1, forced: false);
        machine.StepSeconds(1);
    }

    /// <summary>One address leads to one place, all others to another.</summary>
    private sealed class Fork(string address, IWebTransport there, IWebTransport elsewhere) : IWebTransport
    {
        public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
            (request.Address.StartsWith(address) ? there : elsewhere).Send(request, cancellation);
    }
}
