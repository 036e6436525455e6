namespace Vostrel.Engine.Input;

/// <summary>
/// Takes what a host sees, in the order in which it happens; the game reads it in its next frames. Places are in
/// screen units with the origin at the bottom left. Mouse events that a system derives from fingers stay out.
/// </summary>
public sealed class InputQueue
{
    private readonly Queue<RawEvent> events = new();

    public void MovePointer(Vector2 position) => Add(new(RawEventKind.PointerMoved, position));

    public void LeaveWindow() => Add(new(RawEventKind.PointerLeft));

    public void Press(PointerButton button, Vector2 position)
    {
        MovePointer(position);
        Add(new(RawEventKind.ButtonPressed, Number: (long)button));
    }

    /// <summary>Also to be called when the button is let go outside the window.</summary>
    public void Release(PointerButton button, Vector2 position)
    {
        MovePointer(position);
        Add(new(RawEventKind.ButtonReleased, Number: (long)button));
    }

    /// <param name="steps">Notches; away from the player is positive y.</param>
    public void TurnWheel(Vector2 steps) => Add(new(RawEventKind.WheelTurned, steps));

    public void PutFingerDown(long finger, Vector2 position) => Add(new(RawEventKind.FingerDown, position, finger));

    public void MoveFinger(long finger, Vector2 position) => Add(new(RawEventKind.FingerMoved, position, finger));

    public void LiftFinger(long finger, Vector2 position)
    {
        MoveFinger(finger, position);
        Add(new(RawEventKind.FingerUp, Number: finger));
    }

    /// <summary>The system took the finger over, for a gesture of its own.</summary>
    public void CancelFinger(long finger) => Add(new(RawEventKind.FingerCancelled, Number: finger));

    /// <summary>Called again for each repeat while the key is held.</summary>
    public void PressKey(Key key) => Add(new(RawEventKind.KeyPressed, Number: (long)key));

    public void ReleaseKey(Key key) => Add(new(RawEventKind.KeyReleased, Number: (long)key));

    /// <summary>Text that was typed, or pasted.</summary>
    public void Type(string text) => Add(new(RawEventKind.TextTyped, Text: text));

    /// <summary>The window lost the keyboard: whatever is held goes up.</summary>
    public void LoseFocus() => Add(new(RawEventKind.FocusLost));

    /// <summary>Of buttons, keys and fingers that the game has not seen yet.</summary>
    internal int CountPressesAndReleases()
    {
        var count = 0;
        foreach (var waiting in events)
        {
            if (waiting.Kind is RawEventKind.ButtonPressed or RawEventKind.ButtonReleased
                or RawEventKind.KeyPressed or RawEventKind.KeyReleased
                or RawEventKind.FingerDown or RawEventKind.FingerUp)
            {
                count++;
            }
        }

        return count;
    }

    internal bool IsEmpty => events.Count == 0;

    internal bool TryPeek(out RawEvent next) => events.TryPeek(out next);

    internal void Drop() => events.Dequeue();

    private void Add(RawEvent next) => events.Enqueue(next);
}
