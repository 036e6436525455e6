/*
 * Tests what the engine keeps or asks of the machine it runs on: settings, device, browser and
 * preferences. Files go into a temporary folder that is made for each test and deleted after it.
 * Instead of the system's browser, the tests hand in a delegate that records addresses or fails.
 */
using System.Globalization;
using Vostrel.Engine.Application;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Storage;

namespace Vostrel.Engine.Tests.Application;

public sealed class PlatformTests : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("vostrel-platform-").FullName;

    public void Dispose() => Directory.Delete(path, recursive: true);

    /// <summary>
    /// A new object at each use, over the same folder, so what one wrote another has to find on
    /// disk.
    /// </summary>
    private DataFolder Data => new(Path.Combine(path, "data"));

    /// <summary>
    /// The defaults differ from the shipped and the own values, so a result shows where it came
    /// from.
    /// </summary>
    private sealed class Servers
    {
        public string Savegame { get; set; } = "http://default";
        public string Config { get; set; } = "http://default";
        public int TimeoutSeconds { get; set; } = 3;
    }

    /// <summary>
    /// Names match in any case and a byte order mark does no harm. One value of the wrong type
    /// spoils the whole own file: its good Config is ignored, too. Text that is cut off, a list or
    /// null count as no settings.
    /// </summary>
    [Theory]
    [InlineData("""{"Servers":{"config":"http://own"}}""", "http://own")]
    [InlineData("\uFEFF" + """{"Servers":{"Config":"http://own"}}""", "http://own")]
    [InlineData("""{"Servers":{"Config":"http://own","TimeoutSeconds":"soon"}}""", "http://shipped")]
    [InlineData("""{"Servers":""", "http://shipped")]
    [InlineData("[]", "http://shipped")]
    [InlineData("null", "http://shipped")]
    public void ThePlayersSettingsOverrideTheShippedOnesWhereTheyCanBeRead(string own, string config)
    {
        // The comment behind the JSON is part of the test: the shipped file may have one.
        File.WriteAllText(Path.Combine(path, "settings.json"), """{"Servers":{"Savegame":"http://shipped","Config":"http://shipped"}} // by us""");
        Data.WriteText("settings.json", own);

        var servers = new Settings(new ContentFolder(path), Data).Read<Servers>("Servers");

        Assert.Equal(("http://shipped", config, 3), (servers.Savegame, servers.Config, servers.TimeoutSeconds));
    }

    /// <summary>
    /// The region has three letters. It is empty for a language without a country, for 001, which
    /// is the world, and for the invariant culture.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "de", "AUT")]
    [InlineData("en-US", "en", "USA")]
    [InlineData("fr", "fr", "")]
    [InlineData("en-001", "en", "")]
    [InlineData("", "", "")]
    public void LanguageAndRegionAreKnownOrEmpty(string name, string language, string region)
    {
        var culture = CultureInfo.GetCultureInfo(name);
        var device = new Device(Data, culture, culture);

        Assert.Equal((language, region), (device.Language, device.Region));
    }

    [Fact]
    public void TheUniqueIdStaysTheSameAndIsMadeAnewWhenItsFileIsBroken()
    {
        var id = Open().UniqueId;
        Assert.Equal(id, Open().UniqueId);

        // An unreadable id is replaced, and the new one has to be stored, as the next device reads
        // it again.
        Data.WriteText("device-id", "garbage");
        var other = Open().UniqueId;
        Assert.NotEqual(id, other);
        Assert.Equal(other, Open().UniqueId);

        Device Open() => new(Data, CultureInfo.InvariantCulture, CultureInfo.InvariantCulture);
    }

    [Theory]
    [InlineData("https://clinic.example/terms?a=b c", true)]
    [InlineData("mailto:help@clinic.example", true)]
    [InlineData("file:///usr/bin/true", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("ms-settings:privacy", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void OnlyWebPagesAndMailAreOpened(string address, bool opens)
    {
        var opened = new List<Uri>();

        Assert.Equal(opens, new Browser(opened.Add).Open(address));
        // Counted before the next line, whose browser adds to the same list.
        Assert.Equal(opens ? 1 : 0, opened.Count);
        // Mail is opened by Open but refused by OpenWebPage.
        Assert.Equal(opens && !address.StartsWith("mailto"), new Browser(opened.Add).OpenWebPage(address));
    }

    [Fact]
    public void APageThatCouldNotBeOpenedIsToldOnce()
    {
        // The task has already failed when it is returned, so Open can answer false at once.
        var browser = new Browser(_ => Task.FromException(new InvalidOperationException("no browser")));
        Assert.Null(browser.TakeFailure());
        Assert.False(browser.Open("https://clinic.example/"));
        // Tuple items are evaluated from left to right: the first call takes the address, the
        // second finds nothing.
        Assert.Equal(("https://clinic.example/", null), (browser.TakeFailure(), browser.TakeFailure()));
    }

    [Fact]
    public void AGameOnItsOwnHasAPlatformThatForgets()
    {
        var runtime = new Runtime();
        runtime.Platform.Preferences.SetInt("lives", 5);
        runtime.Quit();
        runtime.Step(0.02);

        // Read through new Preferences over the same data, so the value must have left the memory
        // of the old ones.
        Assert.Equal(5, new Preferences(runtime.Platform.Data).GetInt("lives"));
        // Another runtime does not see it: each has data of its own.
        Assert.Equal(0, new Runtime().Platform.Preferences.GetInt("lives"));
    }
}
