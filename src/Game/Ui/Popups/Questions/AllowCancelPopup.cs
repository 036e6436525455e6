/*
 * Binds this popup to AllowCancelPopupData by closing the generic base over it.
 */
namespace Pelorin.UI.Popups;

public sealed class AllowCancelPopup : PopupBase<AllowCancelPopupData>;
