namespace Vostrel.Services.Popups;

/// <summary>A header, a text and any buttons.</summary>
public class BasePopupData : IPopupData
{
    public string Header { get; set; } = "";

    public string Description { get; set; } = "";

    public IReadOnlyList<BasePopupButtonData> Buttons { get; set; } = [];

    /// <summary>Only its buttons, or the game itself, make it go.</summary>
    public bool Uncloseable { get; set; }
}
