namespace Vostrel.Engine.Drawing;

/// <summary>Shows the part of the world around its node.</summary>
[Tracked]
[ComponentOrder(-1100)]
public sealed class Camera : Component
{
    public const float DefaultHalfHeight = 9.6f;

    /// <summary>The first active camera, also while its scene is still being made.</summary>
    public static Camera? Main => Runtime.Active<Camera>().First ?? Runtime.Find<Camera>();

    /// <summary>Half of what it shows from bottom to top, in units of the world. The width follows from the window.</summary>
    public float HalfHeight { get; set; } = DefaultHalfHeight;

    public View View
    {
        get
        {
            var screen = Runtime.Screen.Size;
            return new(Node.Position, screen.Y / (2 * HalfHeight), screen);
        }
    }

    public Rectangle VisibleArea => View.Area;

    public Vector2 ToScreen(Vector2 world) => View.ToScreen(world);

    public Vector2 ToWorld(Vector2 screen) => View.ToWorld(screen);

    /// <summary>From (0, 0) at the bottom left to (1, 1) at the top right of what it shows.</summary>
    public Vector2 ToViewport(Vector2 world) => View.ToScreen(world) / Runtime.Screen.Size;
}
