namespace Pelorin.UI.Popups;

public interface IPopupBeforeOpenHandler : IPopupHandler
{
    /// <summary>The popup is filled and begins to open.</summary>
    void OnBeforeOpen(PopupBase popup);
}
