/*
 * Tells which of the popup's three cards SetState shows.
 */
namespace Pelorin.UI.Popups;

public enum TransferPopupState
{
    Input = 0,
    Wait = 1,
    Response = 2,
}
