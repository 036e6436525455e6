/*
 * Starts the game repeatedly on one data folder and checks which sheets and texts it ends up with.
 * StartPlayerLifes tells where the sheets came from: the game's own say 5, while the constructor
 * lets the server say 7. Tests change the server, the settings or the stored files between two
 * starts, then read Lives and count requests. Those counts run on over all starts of a test, so an
 * unchanged number means that nothing was fetched again.
 */
using System.Text;

namespace Pelorin.Tests.Config;

public sealed class DownloadTests : IDisposable
{
    private readonly ContentMachine machine = new ContentMachine().UseServer();

    public DownloadTests() => SendLives(7);

    public void Dispose() => machine.Dispose();

    /// <summary>
    /// Looked up on each read, as a new start brings a new ConfigWrapper.
    /// </summary>
    private static int Lives => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().StartPlayerLifes;

    private int SheetRequests => machine.Server.Requests.Count(request => request.Contains("structured"));

    private int TextRequests => machine.Server.Requests.Count(request => request.Contains("/get/"));

    [Fact]
    public void NewerSheetsAndTextsAreFetchedOnceAndThenKept()
    {
        machine.Start();
        Assert.Equal(7, Lives);
        // Capitals and a trailing space in the key make no difference.
        Assert.Equal("From afar", LocaUtilities.GetTranslation("TXT_Loading "));
        // The stored sheet is not plain text, so the name of its field can't be found in it.
        Assert.DoesNotContain("StartPlayerLifes", machine.Data.ReadText("Config/gameconstants"));

        machine.Start();
        Assert.Equal(7, Lives);
        Assert.Equal("From afar", LocaUtilities.GetTranslation("txt_loading"));
        Assert.Equal((1, 1), (SheetRequests, TextRequests));

        SendLives(8);
        // One second later is enough to have both fetched again.
        machine.Server.Date = "2024-03-05 14:22:11.000000";
        machine.Start();
        Assert.Equal(8, Lives);
        Assert.Equal((2, 2), (SheetRequests, TextRequests));
    }

    [Fact]
    public void SheetsOfAnotherVersionAreNeverTakenForThoseOfTheChosenOne()
    {
        machine.Start();
        // The date stays the same, so the new version alone must cause the fetch. Going back to
        // 1.4.0 further down must not leave the 9 in place either.
        machine.Server.Versions.Add("1.4.1");
        SendLives(9);
        machine.Start();
        Assert.Equal(9, Lives);

        machine.Server.Versions.Remove("1.4.1");
        SendLives(7);
        machine.Start();
        Assert.Equal(7, Lives);
    }

    [Fact]
    public void ASheetThatWentBadIsFetchedAnewByTheNextStart()
    {
        machine.Start();
        File.WriteAllText(machine.Data.PathOf("Config/gameconstants"), "garbage");
        machine.Start();
        // The start that meets the bad file falls back to the game's own 5 without asking for
        // sheets; the next one fetches them.
        Assert.Equal((5, 1), (Lives, SheetRequests));

        machine.Start();
        Assert.Equal((7, 2), (Lives, SheetRequests));
    }

    [Fact]
    public void ANameFromTheServerLeadsToNoOtherFile()
    {
        var before = machine.Data.ReadText("settings.json");
        // Seen from the Config folder, this name leads to the settings file, whose text must be
        // the same afterwards.
        machine.Server.Sheets["../settings.json"] = "[]";
        machine.Start();
        Assert.Equal(7, Lives);
        Assert.Equal(before, machine.Data.ReadText("settings.json"));
    }

    /// <summary>
    /// Of 1.4.7 and 1.5.0 the lower one is taken, as 1.5.0 is beyond this release. With
    /// ForceVersionMatch 1.3.9 is refused as well, and "1.4-beta" is passed over.
    /// </summary>
    [Theory]
    [InlineData("1.3.0 1.4.0 1.4.7 1.5.0", "1.4.7")]
    [InlineData("1.5.0", null)]
    [InlineData("1.4-beta 1.3.9", "1.3.9")]
    [InlineData("1.3.9", null, true)]
    [InlineData("1.3.9 1.4.0", "1.4.0", true)]
    [InlineData("0.0.0", null)]
    public void TheHighestVersionThatThisReleaseCanUseIsChosen(string versions, string? chosen, bool ownReleaseOnly = false)
    {
        machine.UseServer(more: ownReleaseOnly ? ", \"ForceVersionMatch\": true" : "");
        machine.Server.Versions.Clear();
        machine.Server.Versions.AddRange(versions.Split(' '));
        machine.Start();
        // A request reads like "GET /a/b/c/config/1.4.7/structured", so cutting at the slashes
        // puts the method at 0 and the version at 5. Without a usable version there is no such
        // request, and the game's own 5 lives remain.
        Assert.Equal(chosen, machine.Server.Requests.FirstOrDefault(request => request.Contains("structured"))?.Split('/')[5]);
        Assert.Equal(chosen is null ? 5 : 7, Lives);
    }

    /// <summary>
    /// The route is the key of a fault; "nothing fails" occurs in no address and so leaves the
    /// server as it is. The same status 403 gives different reasons for code 0 and code 7.
    /// </summary>
    [Theory]
    [InlineData("nothing fails", 200, "", default(ServerFailReasons), true, DownloadType.ConfigFile)]
    [InlineData("versions", 403, """{"message":"Who are you?","code":0}""", ServerFailReasons.ApiTokenInvalid)]
    [InlineData("versions", 403, """{"message":"Not today","code":7}""", ServerFailReasons.Various)]
    [InlineData("versions", 500, "<html>Internal error</html>", ServerFailReasons.Various)]
    [InlineData("versions", 200, "[]", ServerFailReasons.NoConfigsAvailable)]
    [InlineData("structured", 403, """{"message":"Not today","code":7}""", ServerFailReasons.Various, false, DownloadType.ConfigFile)]
    public void WhoeverWantsToKnowHearsOnceHowTheSearchForSheetsWent(
        string route, int status, string body, ServerFailReasons reason, bool success = false, DownloadType file = DownloadType.VersionMeta)
    {
        machine.Server.Faults[route] = () => new WebAnswer(status, Encoding.UTF8.GetBytes(body));
        var heard = new List<ConfigServerHandlerArgs>();
        // The listener has to be added between registration and initialising, because the search
        // runs while services start.
        machine.StartWith(() => machine.Game.Runtime.Find<ConfigModule>()!.ConfigDownloadHandler += heard.Add);
        Assert.Equal((file, success, reason), (Assert.Single(heard).File, heard[0].Success, heard[0].Reasons));
    }

    [Fact]
    public void AFaultOnTheWayToNewerSheetsLeavesThoseOfTheGame()
    {
        machine.Server.Faults["versions"] = () => new WebAnswer(500, []);
        // The listener throws on top of the server's fault, and the start must still complete.
        machine.StartWith(() => machine.Game.Runtime.Find<ConfigModule>()!.ConfigDownloadHandler += _ => throw new InvalidOperationException("no"));
        Assert.Equal(5, Lives);
    }

    [Fact]
    public void AChangedFolderOfSheetsIsReportedAndFetchedAnew()
    {
        var reports = 0;
        void Listen() => ServiceManager.GetService<ConfigWrapper>().EventConfigValidationFailed += () => reports++;
        machine.StartWith(Listen);
        // Moves the folder's time back by an hour, which the next start takes as a change: one
        // report and a second fetch. The third start finds all in order again, so both numbers
        // stay.
        Directory.SetLastWriteTimeUtc(machine.Data.PathOf("Config"), DateTime.UtcNow.AddHours(-1));
        machine.StartWith(Listen);
        Assert.Equal((1, 2), (reports, SheetRequests));
        machine.StartWith(Listen);
        Assert.Equal((1, 2), (reports, SheetRequests));
    }

    /// <summary>
    /// Sheets may be a bare list or wrapped with a name and ConfigItems. A broken file, or a folder
    /// without this sheet, leads to the game's own 5 and not to the server's 7.
    /// </summary>
    [Theory]
    [InlineData("GameConstants.json", """ [{"Id":1,"StartPlayerLifes":3}]""", 3)]
    [InlineData("gameconstants", """{"Name":"GameConstants","ConfigItems":[{"Id":1,"StartPlayerLifes":3}],"ConfigItemsDictionary":{}}""", 3)]
    [InlineData("GameConstants.json", "[{", 5)]
    [InlineData("Other.json", "[]", 5)]
    public void SheetsThatSomebodyWorksOnTakeThePlaceOfAllOthers(string file, string sheet, int lives)
    {
        var folder = machine.Data.PathOf("my sheets");
        machine.Data.WriteText($"my sheets/{file}", sheet);
        machine.UseServer(more: $", \"AlternativeConfigs\": {JsonText.Write(folder)}");
        machine.Start();
        Assert.Equal(lives, Lives);

        machine.UseServer();
        machine.Start();
        // A single request after both starts shows that the first one, with the folder set, asked
        // for no sheets.
        Assert.Equal((7, 1), (Lives, SheetRequests));
    }

    [Fact]
    public void SheetsOfTheRunningGameAreWrittenAsTheyAreAndReadAgain()
    {
        var folder = machine.Data.PathOf("written");
        machine.Start();
        var configs = ServiceManager.GetService<ConfigWrapper>();
        var refused = new List<ConfigWritingHandlerArgs>();
        configs.ConfigWritingHandler += refused.Add;
        configs.SaveConfig(Path.Combine(folder, "GameConstants"), ConfigIds.GameConstantTemplate);
        configs.SaveConfig(Path.Combine(folder, "Sheet"), ConfigService.EverySheet);
        configs.SaveConfig(Path.Combine(folder, "None"), 999);
        // EverySheet writes one file for each game sheet, and the single sheet above adds one. The
        // unknown id 999 writes none and is reported instead.
        Assert.Equal(GameSheet.All.Count + 1, Directory.GetFiles(folder).Length);
        Assert.Equal(new(999, WritingConfigFailReasons.ConfigIdInvalid), Assert.Single(refused));

        machine.UseServer("", $", \"AlternativeConfigs\": {JsonText.Write(folder)}");
        machine.Start();
        // The 7 was fetched and is not in the game's own sheets, so the written files carry the
        // values that were in use.
        Assert.Equal(7, Lives);
    }

    [Theory]
    [InlineData("")]
    [InlineData("secret")]
    public void LargeSheetsAreReadFromTheDiskLetterByLetter(string mask)
    {
        const string Name = "Zoë naïve Łódź 🐶";
        machine.UseServer(more: $", \"Mask\": \"{mask}\"");
        // The 9000 spaces make the sheet long, and the name holds letters of two to four bytes in
        // UTF-8, so text that is cut within a letter while reading would show. The second entry
        // has no name and must come out as an empty one.
        machine.Server.Sheets["Coworkers"] = $$"""[{"Id":42,"Name":"{{Name}}","Age":30},{"Id":43,"Age":{{new string(' ', 9000)}}31}]""";
        machine.Start();
        var configs = ServiceManager.GetService<ConfigWrapper>();
        // This sheet is read when asked for, under the id 500 by which it is found below.
        configs.LoadStreamedConfigFile<Coworker>("Coworkers", 500);
        Assert.Equal([(Name, 30), ("", 31)], configs.GetSheet<Coworker>(500)!.ConfigItems.Select(coworker => (coworker.Name, coworker.Age)));
    }

    [Fact]
    public void RealServersAreAskedOverHttp()
    {
        // Calls Answer directly, so Requests stays empty here and the counts above can't be used.
        using var server = new LocalWebServer(request => machine.Server.Answer(request.RawUrl!));
        machine.UseServer(server.Address);
        using var transport = new PatientHttp();
        machine.Start(transport);
        Assert.Equal(7, Lives);
        Assert.Equal("From afar", LocaUtilities.GetTranslation("txt_loading"));
    }

    private sealed class Coworker : ConfigItem
    {
        public int Age { get; set; }
    }

    /// <summary>
    /// Replaces the whole sheet. The null name and the unknown field are there on purpose: reading
    /// has to get past both.
    /// </summary>
    private void SendLives(int lives) => machine.Server.Sheets["GameConstants"] = $$"""[{"Id":1,"Name":null,"StartPlayerLifes":{{lives}},"Unknown":1}]""";
}
