namespace Vostrel.Engine.Interface;

/// <summary>How a switch or a box with a tick looks; makes such toggles.</summary>
public sealed record ToggleLook
{
    public Sprite? Off { get; init; }

    /// <summary>Lies over the other in its own size, and is seen only while the toggle is on.</summary>
    public Sprite? On { get; init; }

    public StateColors? Colors { get; init; }

    /// <summary>How much colour is left on a toggle that can't be used.</summary>
    public float DisabledSaturation { get; init; } = 0.2f;

    public Toggle Build(Node parent, string name)
    {
        var node = new UiNode(name, parent);
        var off = node.Add(new Image(Off));
        off.TakeNaturalSize();
        var mark = new UiNode("mark", node);
        var on = mark.Add(new Image(On));
        on.TakeNaturalSize();
        var toggle = new Toggle { Mark = mark, Colors = Colors, TintsAll = true };
        toggle.StateChanged += (state, _) =>
            off.Saturation = on.Saturation = state == ControlState.Disabled ? DisabledSaturation : 1;
        return node.Add(toggle);
    }
}
