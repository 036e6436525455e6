/*
 * Takes one button through Begin, Drag and End as the frames go by. Begin looks up the nodes that
 * handle press, click and drag and keeps them, so that later events reach them wherever the
 * pointer has gone. All handlers share one PointerEvent, and may steer what follows by setting
 * CanClick or DragNeedsDistance.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Follows one button of the pointer and tells those concerned of press, drag, release and click.</summary>
internal sealed class PointerPress(PointerButton button)
{
    /// <summary>Screen units that a pressed pointer goes before it drags.</summary>
    private const float DragDistance = 20;

    private readonly PointerEvent pointer = new(button);
    private Node? pressed;
    private Node? clickable;
    private Node? draggable;

    public void Update(InputState input, Hit? hit)
    {
        var state = input[button];
        if (!state.IsHeld && !state.WentUp)
        {
            return;
        }

        pointer.Position = input.PointerPosition;
        pointer.Movement = input.PointerMovement;
        pointer.Hit = hit;
        if (state.WentDown)
        {
            Begin(hit);
            return;
        }

        // Runs in the frame of the release too, so a last movement can still begin a drag before
        // End decides about the click.
        Drag();
        if (state.WentUp)
        {
            // Only ever takes the click away: what a handler has turned down stays so.
            pointer.CanClick &= !input.PrimaryWasCancelled;
            End(hit);
        }
    }

    private void Begin(Hit? hit)
    {
        pointer.PressPosition = pointer.Position;
        pointer.PressedHit = hit;
        pointer.CanClick = true;
        pointer.DragNeedsDistance = true;
        pointer.IsDragging = false;
        clickable = Bubbling.FindHandler<IClickHandler>(hit?.Node);
        draggable = Bubbling.FindHandler<IDragHandler>(hit?.Node);
        pressed = Bubbling.FindHandler<IPressHandler>(hit?.Node);
        Bubbling.Send<IPressHandler>(pressed, pointer, static (handler, pointer) => handler.OnPress(pointer));
        Bubbling.Send<IDragHandler>(draggable, pointer, static (handler, pointer) => handler.OnDragPossible(pointer));
    }

    private void Drag()
    {
        if (draggable == null || pointer.Movement == Vector2.Zero)
        {
            return;
        }

        if (!pointer.IsDragging)
        {
            var distance = Vector2.Distance(pointer.Position, pointer.PressPosition);
            // Pressed at (100, 100), the pointer has gone 15 units at (112, 109) and waits; at
            // (112, 116) it has gone 20 and drags.
            if (pointer.DragNeedsDistance && distance < DragDistance)
            {
                return;
            }

            pointer.IsDragging = true;
            // Another node takes over, so the pressed one is let go and gets no click, as with a
            // button inside a list that scrolls. Where both are the same node, it stays pressed
            // and may still be clicked.
            if (pressed != draggable)
            {
                Release();
                pointer.CanClick = false;
            }

            Bubbling.Send<IDragHandler>(draggable, pointer, static (handler, pointer) => handler.OnDragBegin(pointer));
        }

        Bubbling.Send<IDragHandler>(draggable, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    private void End(Hit? hit)
    {
        Release();
        // Looks again from what lies under the pointer now; a child without a click handler leads
        // up to the same node.
        if (pointer.CanClick && clickable != null && Bubbling.FindHandler<IClickHandler>(hit?.Node) == clickable)
        {
            Bubbling.Send<IClickHandler>(clickable, pointer, static (handler, pointer) => handler.OnClick(pointer));
        }

        if (pointer.IsDragging)
        {
            Bubbling.Send<IDragHandler>(draggable, pointer, static (handler, pointer) => handler.OnDragEnd(pointer));
        }

        pointer.CanClick = pointer.IsDragging = false;
        clickable = draggable = null;
    }

    private void Release()
    {
        var node = pressed;
        // Forgotten before the call, so that End sends no second release after a drag has sent
        // one.
        pressed = null;
        Bubbling.Send<IPressHandler>(node, pointer, static (handler, pointer) => handler.OnRelease(pointer));
    }
}
