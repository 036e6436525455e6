namespace Vostrel.Services.Savegame.Ui;

/// <summary>One line of a panel about a savegame.</summary>
public abstract class UiRow : Component
{
    public required Label TxtLabel { get; init; }
}

public sealed class UiRowText : UiRow
{
    public required Label TxtValue { get; init; }

    public void Init(string label, string value)
    {
        TxtLabel.Text = label;
        TxtValue.Text = value;
    }
}

public sealed class UiRowButton : UiRow
{
    private Action? onClick;

    public required Button Button { get; init; }

    public required Label TxtButton { get; init; }

    /// <summary>The new action takes the place of the one before.</summary>
    public void Init(string label, string btntext, Action onClick)
    {
        TxtLabel.Text = label;
        TxtButton.Text = btntext;
        Button.Clicked -= this.onClick;
        Button.Clicked += this.onClick = onClick;
    }
}
