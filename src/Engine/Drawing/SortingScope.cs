namespace Vostrel.Engine.Drawing;

/// <summary>Everything on its node and below is drawn as one: nothing from outside comes in between.</summary>
[Tracked]
public abstract class SortingScope : Component
{
    private Layer layer;
    private int order;

    public Layer Layer
    {
        get => layer;
        set
        {
            layer = value;
            OrderVersion.Increase();
        }
    }

    public int Order
    {
        get => order;
        set
        {
            order = value;
            OrderVersion.Increase();
        }
    }

    /// <summary>Sorted among everything there is, not within the canvas or group around it.</summary>
    internal abstract bool StandsAlone { get; }
}
