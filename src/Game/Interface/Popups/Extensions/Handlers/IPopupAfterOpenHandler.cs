/*
 * PopupBase calls this after its own OnAfterOpen and before EventOpened.
 */
namespace Pelorin.UI.Popups;

public interface IPopupAfterOpenHandler : IPopupHandler
{
    /// <summary>The popup stands.</summary>
    void OnAfterOpen(PopupBase popup);
}
