/*
 * Walks from a node up through its parents to the nearest one with an active component of the
 * handler type, then calls those components on that one node.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Finds who handles an event, and calls all on that node who do.</summary>
internal static class Bubbling
{
    public static Node? FindHandler<T>(Node? node) where T : class
    {
        for (; node != null; node = node.Parent)
        {
            foreach (var component in node.ComponentList)
            {
                if (component is T && component.IsActive)
                {
                    return node;
                }
            }
        }

        return null;
    }

    public static void Send<T>(Node? node, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        // Reads the count anew each turn, as a handler may change the list. For a null node the
        // comparison is false.
        for (var i = 0; i < node?.ComponentList.Count; i++)
        {
            var component = node.ComponentList[i];
            if (component is not T handler || !component.IsActive)
            {
                continue;
            }

            // A handler that throws is logged, and the others still get the event.
            try
            {
                call(handler, pointer);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{component.GetType().Name} on \"{node}\" ({typeof(T).Name})");
            }
        }
    }
}
