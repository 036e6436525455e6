/*
 * Runs the game on a headless host for other tests, which move time on by frames, by seconds or
 * until a condition holds. Errors and exceptions from the log gather in Faults, and a test has to
 * look there itself, since nothing here fails because of them.
 */
using Vostrel.Engine;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Input;
using Vostrel.Engine.Logging;
using Vostrel.Services;

namespace Pelorin.Tests.Framework;

/// <summary>The whole game without a window, from its first frame on.</summary>
internal sealed class StartedGame
{
    private const double LongestSeconds = 30;

    private readonly HeadlessHost host = new();

    public StartedGame(Action? prepare = null)
    {
        Log.Written += entry =>
        {
            if (entry.Kind is LogKind.Error or LogKind.Exception)
            {
                Faults.Add(entry.Text);
            }
        };
        // Runs after the log is being heard and before the game starts, so its faults count too.
        prepare?.Invoke();
        PelorinGame.Start(host.Runtime);
    }

    public List<string> Faults { get; } = [];

    public Runtime Runtime => host.Runtime;

    public string SceneName => Runtime.Scenes.Active.Name;

    public static T Get<T>() where T : class => ServiceManager.GetService<T>();

    public void Step(int frames = 1) => host.Step(frames);

    public void StepSeconds(double seconds) => host.StepSeconds(seconds);

    public void StepUntil(Func<bool> condition)
    {
        // The condition is asked before the first frame, so one that already holds takes no time.
        for (var frames = LongestSeconds / HeadlessHost.FrameSeconds; !condition(); frames--)
        {
            Assert.True(frames > 0, "It does not come.");
            host.Step();
        }
    }

    public void Tap()
    {
        var middle = Runtime.Screen.Size / 2;
        Runtime.Input.Queue.Press(PointerButton.Primary, middle);
        // Press and release each get a frame of their own.
        host.Step();
        Runtime.Input.Queue.Release(PointerButton.Primary, middle);
        host.Step();
    }
}
