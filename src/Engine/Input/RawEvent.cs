namespace Vostrel.Engine.Input;

internal enum RawEventKind
{
    PointerMoved,
    PointerLeft,
    ButtonPressed,
    ButtonReleased,
    WheelTurned,
    FingerDown,
    FingerMoved,
    FingerUp,
    FingerCancelled,
    KeyPressed,
    KeyReleased,
    TextTyped,
    FocusLost,
}

/// <summary>Something that the host saw. <see cref="Number"/> is the button, key or finger.</summary>
internal readonly record struct RawEvent(RawEventKind Kind, Vector2 Position = default, long Number = 0, string Text = "");
