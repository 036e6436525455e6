namespace Pelorin.UI.Popups;

/// <summary>Puts its node, such as a character or a shower of sparks, before or behind everything else on the popup.</summary>
public sealed class PopupSortingGroup : Component, IPopupSortingHandler
{
    public SortingMode SortingMode { get; init; }

    public void OnSorting(PopupBase popup) => Node.GetOrAdd<SortingGroup>().Order = OrderOf(SortingMode);

    internal static int OrderOf(SortingMode mode) => mode == SortingMode.InFront ? 1 : -1;
}
