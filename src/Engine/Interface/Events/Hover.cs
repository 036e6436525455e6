/*
 * Keeps the nodes that were entered and, when the hit node changes, compares them with the parents
 * of the new one. Leaving is told before entering, and a node that stays in the chain hears
 * nothing.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Tells nodes when the pointer comes over them or one of their children, and when it leaves.</summary>
internal sealed class Hover
{
    private readonly PointerEvent pointer = new(PointerButton.Primary);
    private readonly List<Node> under = [];
    private Node? top;

    public void Update(InputState input, Hit? hit)
    {
        // A dead node does not count as unchanged, even if it is still the one hit.
        if (hit?.Node == top && top?.IsAlive != false)
        {
            return;
        }

        top = hit?.Node;
        pointer.Position = input.PointerPosition;
        pointer.Movement = input.PointerMovement;
        pointer.Hit = hit;
        for (var i = 0; i < under.Count; i++)
        {
            var left = under[i];
            if (top == null || !top.IsInside(left))
            {
                // Stepping back keeps the next node, which has moved into this place, from being
                // skipped.
                under.RemoveAt(i--);
                Bubbling.Send<IHoverHandler>(left, pointer, static (handler, pointer) => handler.OnExit(pointer));
            }
        }

        for (var entered = top; entered != null; entered = entered.Parent)
        {
            if (!under.Contains(entered) && Bubbling.FindHandler<IHoverHandler>(entered) == entered)
            {
                under.Add(entered);
                Bubbling.Send<IHoverHandler>(entered, pointer, static (handler, pointer) => handler.OnEnter(pointer));
            }
        }
    }
}
