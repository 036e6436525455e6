using System.Globalization;

namespace Vostrel.Engine.Application;

/// <summary>What a game finds around it: its files, the machine, and the world outside.</summary>
public sealed class Platform
{
    public Platform(ProgramInfo program, DataFolder data, ContentFolder content, IWebTransport transport, Browser browser)
    {
        Program = program;
        Data = data;
        Preferences = new Preferences(data);
        Settings = new Settings(content, data);
        Device = new Device(data, CultureInfo.CurrentUICulture, CultureInfo.CurrentCulture);
        Web = new WebClient(transport);
        Browser = browser;

        var settings = Settings.Read<PlatformSettings>("Platform");
        Network = new Network { Override = settings.Network };
        Quality = new Quality(settings.QualityLevels);

        Assets.Add(new ContentFiles<string>(content, File.ReadAllText, ".json", ".txt"));
        Assets.Add(new ContentFiles<byte[]>(content, File.ReadAllBytes));
        Assets.Add(new ContentFiles<SoundClip>(content, SoundClip.Load, ".wav", SoundClip.MusicEnding));
        Assets.Add<Sprite>(new SpriteSheets(content));
    }

    public ProgramInfo Program { get; }

    public DataFolder Data { get; }

    public Preferences Preferences { get; }

    public Settings Settings { get; }

    public AssetLibrary Assets { get; } = new();

    public WebClient Web { get; }

    public Browser Browser { get; }

    /// <summary>The host puts the system's in here.</summary>
    public IReminders Reminders { get; set; } = new ReminderList();

    public Device Device { get; }

    public Network Network { get; }

    public Quality Quality { get; }

    /// <summary>The player's own machine.</summary>
    public static Platform OfPlayer(ProgramInfo program) =>
        new(program, DataFolder.ForUser(program.Name), ContentFolder.BesideProgram(), new HttpTransport(), Browser.OfSystem());

    /// <summary>
    /// A machine without a past, a browser or a server, on which every run goes the same way.
    /// What is saved there is gone when the program ends.
    /// </summary>
    /// <param name="openPage">Hears of the pages that the game opens.</param>
    /// <param name="data">What an earlier run has left; nothing if left out.</param>
    public static Platform ForTests(Action<Uri>? openPage = null, DataFolder? data = null)
    {
        var program = new ProgramInfo("Test", "test", "1.0.0");
        var browser = new Browser(openPage ?? (_ => { }));
        var platform = new Platform(program, data ?? DataFolder.Temporary(), ContentFolder.BesideProgram(), new NoTransport(), browser);
        platform.Device.Clock = TestClock.Shared;
        platform.Assets.WaitsForLoads = platform.Web.WaitsForPictures = true;
        return platform;
    }
}
