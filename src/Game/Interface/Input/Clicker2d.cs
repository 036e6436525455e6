namespace Pelorin.Miscellaneous;

/// <summary>
/// Finds the scene's object under the pointer and tells it what the player does. An element of the interface in front
/// of it keeps everything to itself. Of two objects the one that is drawn in front counts; the clinic has rules of its own.
/// </summary>
internal sealed class Clicker2d
{
    private readonly List<IOnMouseDown> pressHandlers = [];
    private readonly List<IOnPointerEnter> enterHandlers = [];

    /// <summary>Nobody knows whether the button ever goes up, and a whole scene hangs on each of its nodes.</summary>
    private readonly WeakReference<Node?> pressed = new(null);

    public void Press(Vector2 position)
    {
        var node = Pick(position);
        pressed.SetTarget(node);
        Collect(node, pressHandlers);
        foreach (var handler in pressHandlers)
        {
            handler.OnMouseDownSpecial();
        }

        pressHandlers.Clear();
    }

    public void Enter(Vector2 position)
    {
        if (Runtime.Current.Active<IOnPointerEnter>().Count == 0)
        {
            return;
        }

        Collect(Pick(position), enterHandlers);
        foreach (var handler in enterHandlers)
        {
            handler.OnPointerEnter();
        }

        enterHandlers.Clear();
    }

    public void Tap(Vector2 pressPosition) => FindPressed<ITapHandler>(pressPosition)?.OnTap();

    public void Swipe(Vector2 pressPosition, Vector2 position) =>
        FindPressed<ISwipeHandler>(pressPosition)?.OnSwipe(Vector2.Normalize(position - pressPosition));

    public void Hold(Vector2 position)
    {
        if (Runtime.Current.Active<IOnHold>().Count > 0)
        {
            Find<IOnHold>(position)?.OnHold();
        }
    }

    public void Release(Vector2 position) => Find<IOnRelease>(position)?.OnRelease();

    private static Node? Pick(Vector2 position) => Runtime.Current.Picker.FindTop(position) is { } hit
        ? hit.IsInterface ? null : hit.Node
        : SpriteRaycaster.Instance?.Raycast(position);

    /// <summary>From the node up to its root. They are called afterwards, as a call may change all of that.</summary>
    private static void Collect<T>(Node? node, List<T> handlers)
    {
        handlers.Clear();
        for (; node != null; node = node.Parent)
        {
            handlers.AddRange(node.Components.OfType<T>());
        }
    }

    private static T? Find<T>(Vector2 position) where T : class => Pick(position)?.GetInAncestors<T>();

    /// <summary>What came to that place only after the press has not been meant.</summary>
    private T? FindPressed<T>(Vector2 pressPosition) where T : class =>
        pressed.TryGetTarget(out var node) && node.GetInAncestors<T>() is { } handler && Find<T>(pressPosition) == handler ? handler : null;
}
