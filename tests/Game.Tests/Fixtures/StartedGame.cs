namespace Pelorin.Tests.Framework;

/// <summary>The whole game without a window, from its first frame on.</summary>
internal sealed class StartedGame
{
    private const double LongestSeconds = 30;

    private double secondsBefore;

    /// <param name="prepare">Called before the first frame.</param>
    /// <param name="hasConsent">The player was asked before who may follow what they do.</param>
    /// <param name="clock">The machine's own; that of all tests if left out.</param>
    public StartedGame(Action? prepare = null, bool hasConsent = true, TimeProvider? clock = null)
    {
        Host = OpenHost(data: null, clock ?? TestClock.Shared);
        if (hasConsent)
        {
            GivenConsent.On(Runtime.Platform);
        }

        prepare?.Invoke();
        PelorinGame.Start(Runtime);
    }

    public HeadlessHost Host { get; private set; }

    public List<string> OpenedPages { get; } = [];

    public List<string> Faults { get; } = LoggedFaults.Collect();

    public Runtime Runtime => Host.Runtime;

    /// <summary>Of the game's time, with all that came before a restart.</summary>
    public double Seconds => secondsBefore + Runtime.Clock.Now;

    public string SceneName => Runtime.Scenes.Active.Name;

    public static T Get<T>() where T : class => ServiceManager.GetService<T>();

    /// <summary>The game was closed, or killed, and is opened again.</summary>
    public void Restart()
    {
        secondsBefore = Seconds;
        Host = OpenHost(Runtime.Platform.Data, Runtime.Platform.Device.Clock);
        PelorinGame.Start(Runtime);
    }

    public void StepSeconds(double seconds) => Host.StepSeconds(seconds);

    public void StepUntil(Func<bool> condition)
    {
        for (var frames = LongestSeconds / HeadlessHost.FrameSeconds; !condition(); frames--)
        {
            Assert.True(frames > 0, "It does not come.");
            Host.Step();
        }
    }

    public void Tap() => Host.Tap(Runtime.Screen.Size / 2);

    /// <summary>Taps something of the interface.</summary>
    public void Click(Component control) => Host.Tap(HeadlessHost.PlaceOf(control));

    private HeadlessHost OpenHost(DataFolder? data, TimeProvider clock)
    {
        var platform = Platform.ForTests(page => OpenedPages.Add(page.AbsoluteUri), data);
        platform.Device.Clock = clock;
        return new(platform);
    }
}
