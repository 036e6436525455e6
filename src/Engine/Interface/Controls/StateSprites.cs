namespace Vostrel.Engine.Interface;

/// <summary>What a control shows in place of its own sprite; none keeps that.</summary>
public sealed record StateSprites
{
    public Sprite? Highlighted { get; init; }

    public Sprite? Pressed { get; init; }

    public Sprite? Selected { get; init; }

    public Sprite? Disabled { get; init; }

    public Sprite? this[ControlState state] => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => null,
    };
}
