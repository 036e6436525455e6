namespace Vostrel.Engine.Drawing;

/// <summary>
/// Turns its node into a sheet that the interface is laid out on. It keeps the node's place, size and scale fitted to
/// what its camera shows.
/// </summary>
[Tracked]
[ComponentOrder(-1000)]
public abstract class Canvas : SortingScope
{
    private Vector2 center;
    private float worldHeight = 2 * Camera.DefaultHalfHeight;

    /// <summary>
    /// The main camera where none was set. Once the one that was set is gone, the canvas is drawn over everything else
    /// until it gets another.
    /// </summary>
    public Camera? Camera
    {
        get => field == null ? Camera.Main : field.IsAlive ? field : null;
        set
        {
            field = value;
            if (IsActive)
            {
                Fit();
            }
        }
    }

    public View View
    {
        get
        {
            var screen = Runtime.Screen.Size;
            return new(center, screen.Y / worldHeight, screen);
        }
    }

    /// <summary>Without a camera it is fitted to the window and lies above all that has one.</summary>
    public bool LacksCamera { get; private set; }

    internal override bool StandsAlone => true;

    protected UiNode Sheet => (UiNode)Node;

    protected internal override void Created() => Fit();

    protected internal override void Activated() => Fit();

    internal void Fit()
    {
        var current = Camera;
        if (LacksCamera != current is null)
        {
            LacksCamera = current is null;
            OrderVersion.Increase();
        }

        if (current != null)
        {
            center = current.Node.Position;
            worldHeight = 2 * current.HalfHeight;
        }

        Place(View);
    }

    private protected abstract void Place(View view);

    private protected void Place(View view, float unitsPerWorldUnit)
    {
        var parentScale = Node.Parent?.WorldScale ?? Vector2.One;
        Sheet.LocalScale = Vector2.One / (unitsPerWorldUnit * parentScale);
        Sheet.Size = view.Area.Size * unitsPerWorldUnit;
        Sheet.Position = view.Area.Min + view.Area.Size * Sheet.Pivot;
    }
}
