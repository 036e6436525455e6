using Vostrel.Engine.Drawing;

namespace Pelorin.Desktop;

/// <summary>The inside of a window, which changes its size when the player does.</summary>
internal abstract class WindowTarget : RenderTarget
{
    private int width;
    private int height;
    private bool isEmpty = true;

    public override int Width => width;

    public override int Height => height;

    public void Resize(int newWidth, int newHeight)
    {
        if (newWidth != width || newHeight != height)
        {
            (width, height) = (newWidth, newHeight);
            isEmpty = true;
            MakeCanvas();
        }
    }

    public sealed override void Present()
    {
        isEmpty = false;
        Show();
    }

    /// <summary>The last picture once more, where the system has lost it. Another size has none until the game has drawn it.</summary>
    public void PresentAgain()
    {
        if (!isEmpty)
        {
            Show();
        }
    }

    /// <summary>Whether a frame is shown only when the display is ready for the next one.</summary>
    public abstract void WaitForDisplay(bool wait);

    protected abstract void MakeCanvas();

    protected abstract void Show();
}
