/*
 * Closed is zero, so a new PopupBase counts as closed and OnOpen accepts it.
 */
namespace Pelorin.UI.Popups;

public enum PopupState : byte
{
    Closed = 0,
    Opening = 1,
    Open = 2,
    Closing = 5,
}
