namespace Pelorin.UI.Popups;

public interface IPopupSortingHandler : IPopupHandler
{
    /// <summary>The popup has its place among all that is drawn.</summary>
    void OnSorting(PopupBase popup);
}
