namespace Vostrel.Modules.Input;

/// <summary>Makes gestures of what the hardware reports, frame by frame.</summary>
public abstract class Input
{
    /// <summary>How far a contact has to travel before it counts as a move.</summary>
    protected const float MoveDistance = 20;

    public IInputListener? Listener { get; set; }

    public abstract void Update();

    /// <summary>What the current contact has become.</summary>
    protected enum TouchState
    {
        None,
        Move,
        Zoom,
    }
}
