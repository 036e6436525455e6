namespace Vostrel.Modules.Input;

/// <summary>Several inputs at once, such as a mouse and a touch screen. What two of them tell in the same frame counts once.</summary>
public sealed class MultiInput : Input, IInputListener
{
    private readonly Input[] inputs;
    private Gestures told;

    /// <param name="inputs">The first ones go before the later ones.</param>
    public MultiInput(params Input[] inputs)
    {
        this.inputs = inputs;
        foreach (var input in inputs)
        {
            input.Listener = this;
        }
    }

    [Flags]
    private enum Gestures
    {
        None = 0,
        ActiveInput = 1,
        Press = 2,
        Move = 4,
        PositionHold = 8,
        Click = 16,
        Release = 32,
        Zoom = 64,
        Rotate = 128,
    }

    public override void Update()
    {
        told = Gestures.None;
        foreach (var input in inputs)
        {
            input.Update();
        }
    }

    void IInputListener.OnActiveInput(Vector2 position) => ListenerOnce(Gestures.ActiveInput)?.OnActiveInput(position);

    void IInputListener.OnPress(Vector2 position) => ListenerOnce(Gestures.Press)?.OnPress(position);

    void IInputListener.OnMove(Vector2 position) => ListenerOnce(Gestures.Move)?.OnMove(position);

    void IInputListener.OnPositionHold(Vector2 position) => ListenerOnce(Gestures.PositionHold)?.OnPositionHold(position);

    void IInputListener.OnClick(Vector2 position) => ListenerOnce(Gestures.Click)?.OnClick(position);

    void IInputListener.OnRelease(Vector2 position) => ListenerOnce(Gestures.Release)?.OnRelease(position);

    void IInputListener.OnZoom(float amount) => ListenerOnce(Gestures.Zoom)?.OnZoom(amount);

    void IInputListener.OnRotate(float degrees) => ListenerOnce(Gestures.Rotate)?.OnRotate(degrees);

    /// <summary>None if this frame has had such a gesture.</summary>
    private IInputListener? ListenerOnce(Gestures gesture)
    {
        var isFirst = !told.HasFlag(gesture);
        told |= gesture;
        return isFirst ? Listener : null;
    }
}
