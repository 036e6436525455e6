/*
 * Carries texts and action from the asker to CreateLevelDataPopup, where an AllowAction of null
 * means that allowing does nothing further.
 */
namespace Pelorin.UI.Popups;

/// <summary>A question of the editor.</summary>
public sealed class CreateLevelDataPopupData : IPopupData
{
    public string HeaderText { get; set; } = "";

    public string ContentText { get; set; } = "";

    public string AllowText { get; set; } = "";

    public string CancelText { get; set; } = "";

    public Action? AllowAction { get; set; }
}
