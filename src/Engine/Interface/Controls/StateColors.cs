namespace Vostrel.Engine.Interface;

/// <summary>The tint of a control in each state, and how long it takes from one to the next.</summary>
public sealed record StateColors
{
    public Color Normal { get; init; } = Color.White;

    public Color Highlighted { get; init; } = Color.White;

    public Color Pressed { get; init; } = new(0.8f, 0.8f, 0.8f);

    public Color Selected { get; init; } = Color.White;

    public Color Disabled { get; init; } = new(0.8f, 0.8f, 0.8f, 0.5f);

    public float FadeSeconds { get; init; } = 0.1f;

    public Color this[ControlState state] => state switch
    {
        ControlState.Normal => Normal,
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, "There is no such state."),
    };
}
