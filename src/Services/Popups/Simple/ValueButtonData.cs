namespace Vostrel.Services.Popups;

/// <summary>Has a price or a number on it.</summary>
public sealed class ValueButtonData : BasePopupButtonData
{
    public string CounterText { get; set; } = "";

    public Sprite? Sprite { get; set; }

    internal override string Caption => $"{Text} {CounterText}".Trim();
}
