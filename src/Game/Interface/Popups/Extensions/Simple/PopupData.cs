/*
 * Carries the two texts that Popup copies into its labels when opening.
 */
namespace Pelorin.UI.Popups;

public sealed record PopupData(string Title, string Content) : IPopupData;
