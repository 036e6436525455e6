namespace Vostrel.Engine.Interface;

/// <summary>What a button of the pointer does. The same object tells of a press from its beginning to its end.</summary>
public sealed class PointerEvent(PointerButton button)
{
    public PointerButton Button => button;

    /// <summary>In screen units, as all places here but <see cref="WorldPosition"/>.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Movement { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Notches of the wheel; away from the player is positive y.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>What lies under the pointer now.</summary>
    public Hit? Hit { get; internal set; }

    /// <summary>What lay under it when the button went down.</summary>
    public Hit? PressedHit { get; internal set; }

    /// <summary>The release may still be a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>A drag begins only after some way. Who wants every movement switches this off on the press.</summary>
    public bool DragNeedsDistance { get; set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Where the pointer is in the world, as seen through the camera or canvas of what was pressed.</summary>
    public Vector2 WorldPosition => ToWorld(Position);

    public Vector2 ToWorld(Vector2 screen)
    {
        var view = (PressedHit ?? Hit)?.View ?? Camera.Main?.View;
        return view?.ToWorld(screen) ?? screen;
    }
}
