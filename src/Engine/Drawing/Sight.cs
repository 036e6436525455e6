namespace Vostrel.Engine.Drawing;

/// <summary>Tells drawables when they come into the picture and when they leave it, once the frame is drawn.</summary>
internal sealed class Sight
{
    private readonly List<Drawable> seen = [];
    private readonly List<Drawable> changed = [];

    public void Report(Drawable drawable, bool isSeen)
    {
        if (drawable.IsInView != isSeen)
        {
            changed.Add(drawable);
        }
    }

    public void FinishFrame()
    {
        // What was hidden or destroyed is no longer in the sorted list, so nobody reported it.
        foreach (var drawable in seen)
        {
            if (!drawable.IsActive)
            {
                changed.Add(drawable);
            }
        }

        seen.RemoveAll(static drawable => !drawable.IsActive);
        foreach (var drawable in changed)
        {
            if (drawable.IsInView)
            {
                seen.Remove(drawable);
            }
            else
            {
                seen.Add(drawable);
            }

            drawable.SetInView(!drawable.IsInView);
        }

        changed.Clear();
    }
}
