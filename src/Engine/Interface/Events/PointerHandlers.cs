namespace Vostrel.Engine.Interface;

/// <summary>
/// A press goes to the nearest node, from the one that was hit upwards, with a component that handles it. The release
/// follows to the same node, wherever the pointer is by then, or as soon as a drag takes over.
/// </summary>
public interface IPressHandler
{
    void OnPress(PointerEvent pointer);

    void OnRelease(PointerEvent pointer)
    {
    }
}

/// <summary>Pressed and released on the same node, or on children that handle no clicks themselves.</summary>
public interface IClickHandler
{
    void OnClick(PointerEvent pointer);
}

/// <summary>The pointer came over the node or one of its children, or left them, pressed or not.</summary>
public interface IHoverHandler
{
    void OnEnter(PointerEvent pointer);

    void OnExit(PointerEvent pointer)
    {
    }
}

public interface IDragHandler
{
    /// <summary>The button went down on it or below: a drag may follow.</summary>
    void OnDragPossible(PointerEvent pointer)
    {
    }

    void OnDragBegin(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer)
    {
    }
}

public interface IWheelHandler
{
    void OnWheel(PointerEvent pointer);
}

/// <summary>The Enter key, while the node has the focus.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}

/// <summary>Everything that is written while the node has the focus.</summary>
public interface IKeystrokeHandler
{
    void OnKeystroke(Keystroke keystroke);
}
