/*
 * Closes the generic base over ErrorTextPopupData, the data this popup takes.
 */
namespace Pelorin.UI.Popups;

public sealed class ErrorTextPopup : PopupBase<ErrorTextPopupData>;
