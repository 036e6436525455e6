/*
 * Checks that the game stays playable when a server misbehaves or when files kept from an earlier
 * start are damaged. The first test makes one route of the server answer badly during a start. The
 * second starts well, damages a stored file and starts again. Both end with a start without any
 * server, because bad data that was stored would only show then. AssertPlayable defines the
 * minimum that has to be there after each of these starts.
 */
using System.Text;

namespace Pelorin.Tests.Config;

/// <summary>However a start goes, the game ends up with sheets and texts that it can be played with.</summary>
public sealed class StartTests : IDisposable
{
    private readonly ContentMachine machine = new();

    /// <summary>
    /// Each row holds a description, the part of the address that is affected, the status and the
    /// body. Status 0 stands for no answer at all: the request throws, with the description as its
    /// message.
    /// </summary>
    public static TheoryData<string, string, int, string> Faults => new()
    {
        { "everything", "/", 0, "" },
        { "everything is broken", "/", 500, "<html>Internal error</html>" },
        { "everything is a web page", "/", 200, "<html>Please log in to this network</html>" },
        { "everything is null", "/", 200, "null" },
        { "everything is an empty list", "/", 200, "[]" },
        { "everything is an empty object", "/", 200, "{}" },
        { "everything is cut off", "/", 200, "\u001F\u008B\u0008\u0000" },
        { "no version makes sense", "versions", 200, """[{"id":"1","version":"latest","active":true},{"id":null,"version":null,"active":true},null]""" },
        { "sheets are refused", "structured", 403, """{"message":"Not for you","code":7}""" },
        { "sheets are missing", "structured", 200, """{"configVersion":"1.4.0","configs":null}""" },
        { "sheets hold nothing", "structured", 200, """{"configs":[{"Name":"GameConstants","Content":"[]"},{"Name":"Level","Content":"[null]"},{"Name":"Rewards","Content":"oh"},null]}""" },
        { "rows have no number", "structured", 200, """{"configs":[{"Name":"Rewards","Content":"[{},{}]"},{"Name":"Level","Content":null}]}""" },
        { "languages are missing", "/project/game", 200, """{"languages":[null,{"code":null},{"code":"en"}]}""" },
        { "texts are numbers", "get", 200, """{"content":{"txt_loading":5},"language":null}""" },
        { "texts are missing", "get", 200, """{"language":"en"}""" },
    };

    public void Dispose() => machine.Dispose();

    [Theory]
    [MemberData(nameof(Faults))]
    public void WhateverAServerSaysTheGameCanBePlayed(string what, string route, int status, string body)
    {
        machine.UseServer().Server.Faults[route] = () =>
            status == 0 ? throw new HttpRequestException(what) : new WebAnswer(status, Encoding.Latin1.GetBytes(body));
        machine.Start();
        AssertPlayable();

        // What was kept of it must not spoil the next start either.
        machine.Start(new NoTransport());
        AssertPlayable();
    }

    [Theory]
    [InlineData("Config/gameconstants", "")]
    [InlineData("Config/gameconstants", "[{\"Id\":")]
    [InlineData("Config/added", "[]")]
    [InlineData("Cache/ConfigVersions/cache.json", "{\"CachedFiles\":[{\"Obj\":null,\"Key\":\"0\"}")]
    [InlineData("Cache/ConfigVersions/cache.json", "{\"CachedFiles\":[{\"Obj\":{\"FileName\":\"../../settings.json\"},\"Key\":\"0\"}]}")]
    [InlineData("Cache/Translations/cache.json", "null")]
    [InlineData("preferences.json", "{")]
    public void BrokenFilesOfAnEarlierStartDoNoHarm(string file, string content)
    {
        machine.UseServer();
        // This start fills the cache and the preferences, so that there is something to damage.
        machine.Start();
        machine.Data.WriteText(file, content);
        // The condition looks at the damaged file and not at the entry, so it takes all entries or
        // none. Only in the translations case are the stored sheets overwritten too.
        foreach (var entry in machine.Data.FilesIn("Cache/ConfigVersions").Where(_ => file.Contains("Translations")))
        {
            machine.Data.WriteText(entry, "garbage");
        }

        machine.Start();
        AssertPlayable();
        // The start before had a server to repair things with. This one has to live on what that
        // start left behind.
        machine.Start(new NoTransport());
        AssertPlayable();
    }

    private static void AssertPlayable()
    {
        var configs = ServiceManager.GetService<ConfigWrapper>();
        // A sheet that could not be read must still be present, from whichever source is left.
        Assert.All(GameSheet.All, sheet => Assert.True(configs.GetSheets().ContainsKey(sheet.Id), $"{sheet.Name} is missing."));
        Assert.Equal(5, configs.GetGameConstantTemplate().StartPlayerLifes);
        // Level 1 needs an objective, and the first level needs columns, or there would be nothing
        // to play.
        Assert.NotNull(configs.GetObjectiveTemplateBasedOnLevelId(1));
        Assert.NotEmpty(configs.GetAllLevelConfigs()[0].ColumnDataDeserialized);
        // A key without text yields a placeholder with "missing" in it, so this tells whether real
        // texts were loaded.
        Assert.DoesNotContain("missing", LocaUtilities.GetTranslation("txt_loading"));
    }
}
