namespace Pelorin.UI.Popups;

/// <summary>A question. A button without an action is not shown.</summary>
public sealed class AllowCancelPopupData : IPopupData
{
    public DogHeadType DogHeadType { get; set; }

    public string? HeaderText { get; set; }

    public string? ContentText { get; set; }

    public string? AllowText { get; set; }

    public string? CancelText { get; set; }

    /// <summary>Name of a sprite.</summary>
    public string? Icon { get; set; }

    public Action? AllowAction { get; set; }

    public Action? CancelAction { get; set; }

    public Action? CloseAnimationFinishedAction { get; set; }

    public bool ShowCloseButton { get; set; }

    public bool CanClose { get; set; } = true;
}
