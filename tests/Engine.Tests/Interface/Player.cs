using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Interface;

/// <summary>A player before an empty screen of 1080 x 1920 units. The middle is at (540, 960).</summary>
internal sealed class Player
{
    private readonly HeadlessHost host = new();

    public Player()
    {
        new Node("camera").Spawn().Add<Camera>();
        Screen = new UiNode("screen");
        Screen.Add<ScreenCanvas>();
        Screen.Spawn();
        Step();
    }

    public Runtime Runtime => host.Runtime;

    public UiNode Screen { get; }

    /// <summary>A node of that size around a point that is given from the bottom left.</summary>
    public static UiNode Box(Node parent, float x, float y, float width, float height)
    {
        var box = new UiNode("box", parent) { Size = new(width, height), AnchoredPosition = new(x, y) };
        return box.AnchorTo(0, 0);
    }

    public void Step(int frames = 1) => host.Step(frames);

    public void Press(float x, float y, PointerButton button = PointerButton.Primary) => host.Press(new(x, y), button);

    public void Move(float x, float y) => host.Move(new(x, y));

    public void Release(float x, float y, PointerButton button = PointerButton.Primary) => host.Release(new(x, y), button);

    public void Click(float x, float y) => host.Tap(new(x, y));

    public void Drag(Vector2 from, Vector2 to) => host.Drag(from, to);

    public void Strike(Key key) => host.Strike(key);

    public void Write(string text) => host.Write(text);
}
