/*
 * Starts the game after all kinds of damage and checks where the player lands and with what. Most
 * tests first let Play leave known progress behind, then call Prepare or UseServer to spoil
 * network, server or files, and then start the same machine again. The machine's folder and
 * settings are the state that links these steps, so the damage has to be done between the two
 * starts. Each test gets its own machine, because xUnit creates the class anew for each case.
 */
namespace Pelorin.Tests.Savegame;

/// <summary>Whatever has happened since the last time, the player goes on from the newest progress.</summary>
public sealed class StartTests : IDisposable
{
    private const string RealServer = """{"Savegame": {"LiveUrl": "http://savegame.test"}}""";

    private readonly Machine machine = new();

    public void Dispose() => machine.Dispose();

    /// <summary>
    /// The expected numbers are those Play leaves: highest level 2, 777 coins, 8 stamps. They are
    /// the same whichever file is lost, so no single one of them may be the only place that holds
    /// the progress. "later start" has no case in Prepare and is a plain second start.
    /// </summary>
    [Theory]
    [InlineData("later start")]
    [InlineData("without network")]
    [InlineData("dead server")]
    [InlineData("server that returns a login page")]
    [InlineData("server that returns nothing")]
    [InlineData("server that returns a number")]
    [InlineData("server with a broken savegame")]
    [InlineData("garbage in the savegame file")]
    [InlineData("savegame file cut off")]
    [InlineData("savegame file gone")]
    [InlineData("all files of the game's own server gone")]
    [InlineData("preferences gone")]
    [InlineData("full disk")]
    public void AnyStartEndsWithTheNewestProgress(string situation)
    {
        Play();
        Prepare(situation);

        var account = machine.Start();

        Assert.Equal("EnvironmentScene", machine.SceneName);
        Assert.Equal((2, 777, 8), (account.GetUserMaxLevel(), account.GetPlayerCoins(), account.GetStamps()));
    }

    /// <summary>
    /// Play is left out here, so the values are those of a new account: only level 1 open, 500
    /// coins, 5 lives. Single also fails if a second level is open.
    /// </summary>
    [Theory]
    [InlineData("first start")]
    [InlineData("without network")]
    [InlineData("dead server")]
    [InlineData("server that returns a login page")]
    [InlineData("server with a broken savegame")]
    [InlineData("full disk")]
    [InlineData("garbage in every file")]
    public void AFirstStartEndsInTheFirstLevel(string situation)
    {
        Prepare(situation);

        var account = machine.Start();

        Assert.Equal("MinigameScene", machine.SceneName);
        Assert.Equal((1, 500, 5), (account.GetAvailableLevels().Single(), account.GetPlayerCoins(), account.GetPlayerLifes()));
    }

    [Fact]
    public void WhoStartsWithoutANetworkIsToldOnce()
    {
        Play();
        Prepare("without network");
        machine.Start();
        machine.StepSeconds(1);
        // Assert.Single fails on no popup as well as on two, which covers both halves of "told
        // once".
        Assert.IsType<ErrorTextPopup>(Assert.Single(StartedGame.Get<PLPopupService>().GetActivePopups()));
    }

    [Theory]
    [InlineData("maintenance")]
    [InlineData("blocked")]
    public void WhatTheServerSaysBeforeTheAccountIsThereIsTold(string state)
    {
        // The time is the test clock's own, so that the flag is the only thing out of the ordinary
        // in the reply.
        UseServer($$"""{"time": "{{TestClock.UtcNow:yyyy-MM-dd HH:mm:ss}}", "{{state}}": true, "packages": []}""");

        machine.Start();

        Assert.True(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<ConnectionErrorPopup>());
    }

    [Theory]
    [InlineData("null")]
    [InlineData("\"oh\"")]
    [InlineData("{}")]
    public void SavedValuesThatMakeNoSenseStopNobody(string value)
    {
        Play();
        var file = new LocalSavegameFile(new DataFolder(machine.Folder), TestClock.Shared);
        var saved = file.Read();
        var nonsense = JsonText.Read<SavedValue>(value)!;
        // Put in before the blobs are copied, so that it is among them even if Play never saved
        // one. FinishedLevels alone stays intact, which is why the start can still be expected to
        // end in EnvironmentScene.
        saved.Blobs["PLAssets"] = nonsense;
        var blobs = saved.Blobs.ToDictionary(blob => blob.Key, blob => blob.Key == "FinishedLevels" ? blob.Value : nonsense);
        file.Write(blobs, saved.UserBlobs, saved.Unsent);

        machine.Start();

        Assert.Equal("EnvironmentScene", machine.SceneName);
        // Nothing is asserted afterwards: running on for a while with the senseless values must
        // simply not throw.
        machine.StepSeconds(5);
    }

    private void Play()
    {
        var account = machine.Start();
        account.SetFinishedLevels([1, 2]);
        account.SetStamps(8);
        machine.StepSeconds(1);

        // Not saved by itself: it relies on the end of the program.
        account.SetPlayerCoins(777);
        machine.Quit();
    }

    /// <summary>
    /// A situation without a case changes nothing, so a misspelt name would quietly test an
    /// ordinary start.
    /// </summary>
    private void Prepare(string situation)
    {
        switch (situation)
        {
            case "without network":
                machine.Set("""{"Platform": {"Network": 0}}""");
                break;
            case "dead server":
                machine.Set(RealServer);
                break;
            case "server that returns a login page":
                UseServer("<html>Welcome to the hotel</html>");
                break;
            case "server that returns nothing":
                UseServer("");
                break;
            case "server that returns a number":
                UseServer("1");
                break;
            case "server with a broken savegame":
                // The save date lies far in the future, so going by the date alone would prefer
                // this savegame to the local one. Its lists hold null, empty objects and a blob
                // without data, and none of that may replace the player's progress.
                UseServer($$"""
                    {
                        "time": "{{TestClock.UtcNow:yyyy-MM-dd HH:mm:ss}}", "lastSave": "2100-01-01 00:00:00",
                        "blobs": [null, {"name": "PlayerCoins"}], "userBlobs": [{}], "notifications": [null, {}], "packages": [null]
                    }
                    """);
                break;
            case "garbage in the savegame file":
                File.WriteAllText(machine.FileOf("offlineData.wtf"), "garbage");
                break;
            case "garbage in every file":
                // A first start and quit create the files that are then spoilt; without them the
                // loop would find nothing of the game's own.
                machine.Start();
                machine.Quit();
                foreach (var file in Directory.GetFiles(machine.Folder, "*", SearchOption.AllDirectories))
                {
                    File.WriteAllText(file, "garbage");
                }

                break;
            case "savegame file cut off":
                // Drops the last 40 bytes; the range throws if the file is shorter than that.
                File.WriteAllBytes(machine.FileOf("offlineData.wtf"), File.ReadAllBytes(machine.FileOf("offlineData.wtf"))[..^40]);
                break;
            case "savegame file gone":
                File.Delete(machine.FileOf("offlineData.wtf"));
                break;
            case "all files of the game's own server gone":
                File.Delete(machine.FileOf("own-server.json"));
                break;
            case "preferences gone":
                // Both go, since the previous copy would otherwise still hold the preferences.
                File.Delete(machine.FileOf("preferences.json"));
                File.Delete(machine.FileOf("preferences.json.previous"));
                break;
            case "full disk":
                // Nothing can be written where a folder stands in the way.
                foreach (var name in (string[])["offlineData.wtf", "own-server.json", "preferences.json"])
                {
                    // The inner folder keeps the outer one from being empty, so a plain delete
                    // can't clear it away either.
                    Directory.CreateDirectory(machine.FileOf($"{name}.unfinished/full"));
                }

                break;
        }
    }

    private void UseServer(string reply)
    {
        machine.Set(RealServer);
        machine.Network = new GarbageServer(reply);
    }
}
