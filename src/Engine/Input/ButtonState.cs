namespace Vostrel.Engine.Input;

/// <summary>A button or key in this frame. It never goes down and up in the same one.</summary>
public readonly record struct ButtonState(bool IsHeld, bool WentDown, bool WentUp)
{
    internal bool Changed => WentDown || WentUp;

    internal static readonly ButtonState Pressed = new(true, true, false);

    internal static readonly ButtonState Released = new(false, false, true);

    internal ButtonState InNextFrame => new(IsHeld, false, false);
}
