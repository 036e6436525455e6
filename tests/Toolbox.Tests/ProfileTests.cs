/*
 * Runs the user profile service against a small server that answers in memory, covering name
 * changes, profiles taken over from an older file and the limits of searches. Start brings up the
 * machine, registers the service and waits for loading; a test can call it again after Quit to
 * play a second session on the same machine. Requests are answered only while the machine steps,
 * so checks follow a StepSeconds.
 */
using System.Text.Json.Nodes;
using Vostrel.Services.Savegame.Submodules.User;
using Vostrel.Services.Savegame.Submodules.User.Requests;

namespace Pelorin.Tests.Toolbox;

public sealed class ProfileTests : IDisposable
{
    private readonly SmallServer server = new();
    private readonly Machine machine;
    private List<string> faults = [];

    public ProfileTests()
    {
        machine = new() { Network = server };
        machine.Set(SmallServer.Settings);
        // The server adds an exclamation mark, which tells a name it has confirmed from one merely
        // sent.
        server.Answers["/api/savegame/name/update"] = asked => (string)asked["username"]! == "Rude"
            ? SmallServer.Error(7, "No such name.")
            : new() { ["username"] = $"{asked["username"]}!", ["battleTag"] = 12 };
    }

    public void Dispose() => machine.Dispose();

    [Fact]
    public void ANameCountsAsTheServerHasTakenItAndStaysWhenItRefuses()
    {
        var profile = Start();
        // A new player gets a made-up name, and it too has been to the server.
        Assert.Matches(@"^Player\d{6}!$", profile.UserData!.Username);

        profile.SetUsername("Mia");
        machine.StepSeconds(0.5);
        ErrorResponseData? refusal = null;
        profile.EventChangeUsernameFail += error => refusal = error;
        profile.SetUsername("Rude");
        machine.StepSeconds(0.5);
        Assert.Equal("No such name.", refusal!.Error!.Message);
        Assert.Equal(("Mia!", 12), (profile.UserData.Username, profile.UserData.BattleTag));

        ServiceManager.GetService<SaveLoadService>().Save();
        machine.Quit();
        // A second exclamation mark would show that the saved name had been sent again.
        Assert.Equal("Mia!", Start().UserData!.Username);
    }

    [Theory]
    [InlineData("""{"PlayerName":"Old Mia","AvatarId":3}""", "Old Mia")]
    [InlineData("""{"PlayerNa""", null)]
    public void TheProfileOfAnOlderVersionIsTakenOver(string file, string? name)
    {
        // Written before Start, so that the service finds it. The second case is JSON cut short:
        // it must log a fault and ask the server for a new name.
        File.WriteAllBytes(machine.FileOf("playerdata.dat"), GZipCompressor.Compress(file));
        var profile = Start();
        Assert.Equal(name == null, faults.Exists(fault => fault.Contains("playerdata.dat isn't readable")));
        Assert.Equal(name == null, server.Received("/api/savegame/name/update").Any());
        Assert.StartsWith(name ?? "Player", profile.UserData!.Username);
    }

    [Fact]
    public void OthersAreSearchedForWithinLimits()
    {
        var profile = Start();
        profile.SearchUser("Mia", null, 1);
        profile.SearchUser("Mia", null, 101);
        profile.SearchUser("", null, 10);
        profile.UserSuggestions(SuggestionTypes.newest_savegames, null, 0, 5, 1);
        // Limits 1, 101 and 1 are refused; the search without name and tag has a valid limit and
        // fails for its own reason.
        Assert.Equal(3, faults.Count(fault => fault.Contains("limit out of range: smallest 2 | biggest 100")));
        Assert.Single(faults, fault => fault.Contains("username and battletag are null or empty"));

        // 2 and 100 are the outermost limits allowed.
        profile.SearchUser("Mia", null, 2);
        profile.SearchUser("", 12, 100);
        profile.UserSuggestions(SuggestionTypes.langauge, null, 0, 5, 10);
        machine.StepSeconds(1);
        var searches = server.Received("/api/savegame/searchuser").ToList();
        // Only the valid searches arrived, so the refused ones sent nothing.
        Assert.Equal(2, searches.Count);
        Assert.False(searches[0].AsObject().ContainsKey("battletag"));
        Assert.Equal(("", 12), ((string?)searches[1]["username"], (int)searches[1]["battletag"]!));
        Assert.Equal("langauge", (string?)Assert.Single(server.Received("/api/savegame/suggestion/list"))["type"]);
    }

    private SavegameUserService Start()
    {
        machine.StartUntil(() => true);
        var profile = ServiceManager.Register<SavegameUserService>();
        profile.OnAllRegistered();
        // Replaced at each start, so faults of an earlier session don't count.
        faults = LoggedFaults.Collect();
        machine.StepUntil(() => ServiceManager.GetService<LoadingService>().EveryThingInitialized);
        machine.StepSeconds(0.5);
        return profile;
    }
}
