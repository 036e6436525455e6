namespace Vostrel.Engine.Hosts;

/// <summary>
/// What a player does, with the frames that it takes. Places are in units of the screen, from the bottom left. For
/// fingers and for things that happen between two frames there is the game's own input queue.
/// </summary>
public sealed partial class HeadlessHost
{
    private InputQueue Queue => Runtime.Input.Queue;

    /// <summary>The middle of something of the interface.</summary>
    public static Vector2 PlaceOf(Component control)
    {
        var node = (UiNode)control.Node;
        return node.GetInAncestors<Canvas>()!.View.ToScreen(node.WorldBounds.Center);
    }

    public void Press(Vector2 place, PointerButton button = PointerButton.Primary)
    {
        Queue.Press(button, place);
        Step();
    }

    public void Move(Vector2 place)
    {
        Queue.MovePointer(place);
        Step();
    }

    public void Release(Vector2 place, PointerButton button = PointerButton.Primary)
    {
        Queue.Release(button, place);
        Step(2);
    }

    /// <summary>Down and up before the game sees either, as a quick player does it.</summary>
    public void Tap(Vector2 place)
    {
        Queue.Press(PointerButton.Primary, place);
        Queue.Release(PointerButton.Primary, place);
        Step(3);
    }

    /// <summary>Presses and moves; the button stays down.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Press(from);
        for (var i = 1; i <= frames; i++)
        {
            Move(Vector2.Lerp(from, to, (float)i / frames));
        }
    }

    public void Strike(Key key)
    {
        Queue.PressKey(key);
        Queue.ReleaseKey(key);
        Step(2);
    }

    public void Write(string text)
    {
        Queue.Type(text);
        Step();
    }
}
