using Vostrel.Engine.Application;
using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Hosts;

/// <summary>
/// Runs a game without a window, as fast as the machine can: time goes by only in <see cref="Step"/>, and any frame can
/// be looked at as a picture.
/// </summary>
public sealed class HeadlessHost(Platform? platform = null)
{
    public const double FrameSeconds = 1 / 60.0;

    public Runtime Runtime { get; } = new(platform);

    public void Step(int frames = 1, double frameSeconds = FrameSeconds)
    {
        for (var i = 0; i < frames; i++)
        {
            Runtime.Step(frameSeconds);
            Runtime.Mixer.Advance(frameSeconds);
        }
    }

    public void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>The game as it stands now, in a window of that many pixels.</summary>
    public RasterTarget Render(int width = 1080, int height = 1920)
    {
        Runtime.Enter();
        var picture = new RasterTarget(width, height);
        Runtime.Screen.Resize(width, height);
        Runtime.RenderTo(picture);
        return picture;
    }

    public void SavePng(string path, int width = 1080, int height = 1920)
    {
        using var picture = Render(width, height);
        picture.SavePng(path);
    }
}
