namespace Pelorin.UI.Popups;

/// <summary>Something went wrong. A button without an action is not shown.</summary>
public sealed class ErrorTextPopupData : IPopupData
{
    public string? HeaderText { get; set; }

    public string? ContentText { get; set; }

    public string? AllowText { get; set; }

    public string? CancelText { get; set; }

    public Action? AllowAction { get; set; }

    public Action? CancelAction { get; set; }

    public bool HideCloseButton { get; set; }
}
