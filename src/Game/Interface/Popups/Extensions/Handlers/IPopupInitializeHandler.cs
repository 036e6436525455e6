namespace Pelorin.UI.Popups;

public interface IPopupInitializeHandler : IPopupHandler
{
    /// <summary>Before the popup opens for the first time.</summary>
    void OnInitialize(PopupBase popup);
}
