namespace Vostrel.Engine.Hosts;

/// <summary>
/// Runs a game without a window, as fast as the machine can: time goes by only in <see cref="Step"/>, and any frame can
/// be looked at as a picture.
/// </summary>
public sealed partial class HeadlessHost(Platform? platform = null)
{
    public const double FrameSeconds = 1 / 60.0;

    public Runtime Runtime { get; } = MakeRuntime(platform);

    public void Step(int frames = 1, double frameSeconds = FrameSeconds)
    {
        for (var i = 0; i < frames; i++)
        {
            Runtime.Step(frameSeconds);
            Runtime.Mixer.Advance(frameSeconds);
        }
    }

    public void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Waits for as long as it takes.</summary>
    public void StepUntil(Func<bool> condition)
    {
        while (!condition())
        {
            Step();
        }
    }

    /// <summary>The game as it stands now, in its own window.</summary>
    public RasterTarget Render() => Render(Runtime.Screen.PixelWidth, Runtime.Screen.PixelHeight);

    /// <summary>The same in a window of another size or shape.</summary>
    public RasterTarget Render(int width, int height)
    {
        Runtime.Enter();
        var picture = new RasterTarget(width, height);
        var (usualWidth, usualHeight) = (Runtime.Screen.PixelWidth, Runtime.Screen.PixelHeight);
        Runtime.Screen.Resize(width, height);
        Runtime.ArrangeInterface();
        Runtime.Renderer.Draw(picture);
        Runtime.Screen.Resize(usualWidth, usualHeight);
        Runtime.ArrangeInterface();
        return picture;
    }

    public void SavePng(string path)
    {
        using var picture = Render();
        picture.SavePng(path);
    }

    public void SavePng(string path, int width, int height)
    {
        using var picture = Render(width, height);
        picture.SavePng(path);
    }

    /// <summary>Every run goes the same way, until somebody sows another seed.</summary>
    private static Runtime MakeRuntime(Platform? platform)
    {
        var runtime = new Runtime(platform);
        runtime.Random.Seed(1);
        return runtime;
    }
}
