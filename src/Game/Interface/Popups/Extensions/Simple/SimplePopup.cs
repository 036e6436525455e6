/*
 * Binds BasePopup to SimplePopupData and adds no behaviour of its own.
 */
namespace Vostrel.Services.Popups;

public sealed class SimplePopup : BasePopup<SimplePopupData>;
