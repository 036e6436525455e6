using System.Numerics;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Interface;

/// <summary>A player before an empty screen of 1080 x 1920 units. The middle is at (540, 960).</summary>
internal sealed class Player
{
    public Player()
    {
        new Node("camera").Spawn().Add<Camera>();
        Screen = new UiNode("screen");
        Screen.Add<ScreenCanvas>();
        Screen.Spawn();
        Step();
    }

    public Runtime Runtime { get; } = new();

    public UiNode Screen { get; }

    private InputQueue Queue => Runtime.Input.Queue;

    /// <summary>A node of that size around a point that is given from the bottom left.</summary>
    public static UiNode Box(Node parent, float x, float y, float width, float height)
    {
        var box = new UiNode("box", parent) { Size = new(width, height), AnchoredPosition = new(x, y) };
        return box.AnchorTo(0, 0);
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Runtime.Step(1 / 60.0);
        }
    }

    public void Press(float x, float y, PointerButton button = PointerButton.Primary)
    {
        Queue.Press(button, new(x, y));
        Step();
    }

    public void Move(float x, float y)
    {
        Queue.MovePointer(new(x, y));
        Step();
    }

    public void Release(float x, float y, PointerButton button = PointerButton.Primary)
    {
        Queue.Release(button, new(x, y));
        Step(2);
    }

    /// <summary>Down and up before the game sees either.</summary>
    public void Click(float x, float y)
    {
        Queue.Press(PointerButton.Primary, new(x, y));
        Queue.Release(PointerButton.Primary, new(x, y));
        Step(3);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Press(from.X, from.Y);
        for (var i = 1; i <= frames; i++)
        {
            var place = Vector2.Lerp(from, to, (float)i / frames);
            Move(place.X, place.Y);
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
