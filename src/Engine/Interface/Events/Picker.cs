namespace Vostrel.Engine.Interface;

/// <summary>Finds what catches taps under a point of the screen. What is drawn in front comes first.</summary>
public sealed class Picker
{
    private readonly Renderer renderer;

    internal Picker(Renderer renderer) => this.renderer = renderer;

    public Hit? FindTop(Vector2 screen)
    {
        var items = renderer.Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            if (Catches(items[i], screen))
            {
                return new(items[i].Drawable, items[i].Canvas);
            }
        }

        return null;
    }

    /// <summary>Fills a list with everything that lies under the point.</summary>
    public void FindAll(Vector2 screen, List<Hit> hits)
    {
        hits.Clear();
        var items = renderer.Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            if (Catches(items[i], screen))
            {
                hits.Add(new(items[i].Drawable, items[i].Canvas));
            }
        }
    }

    /// <summary>What has shrunk to no size at all would seem to lie under every point.</summary>
    private static bool IsNothing(Node node) => node.ToWorld.GetDeterminant() == 0;

    private bool Catches(in DrawnItem item, Vector2 screen)
    {
        var drawable = item.Drawable;
        if (!drawable.CatchesTaps || IsNothing(drawable.Node) || renderer.ViewOf(item) is not { } view)
        {
            return false;
        }

        var world = view.ToWorld(screen);
        return drawable.TapArea.Contains(drawable, world)
            && item.Clip?.Shows(world) != false
            && drawable.Node.Get<ITapFilter>()?.Catches(world) != false;
    }
}
