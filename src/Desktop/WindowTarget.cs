using Vostrel.Engine.Drawing;

namespace Pelorin.Desktop;

/// <summary>The inside of a window, which changes its size when the player does.</summary>
internal abstract class WindowTarget : RenderTarget
{
    private int width;
    private int height;

    public override int Width => width;

    public override int Height => height;

    public void Resize(int newWidth, int newHeight)
    {
        if (newWidth != width || newHeight != height)
        {
            (width, height) = (newWidth, newHeight);
            MakeCanvas();
        }
    }

    /// <summary>Whether a frame is shown only when the display is ready for the next one.</summary>
    public abstract void WaitForDisplay(bool wait);

    protected abstract void MakeCanvas();
}
