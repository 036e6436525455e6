namespace Pelorin.UI.Popups;

/// <summary>Lets the mask of its node cut only what a <see cref="PopupSortingGroup"/> of the same mode holds.</summary>
public sealed class PopupSpriteMask : Component, IPopupSortingHandler
{
    public SortingMode SortingMode { get; init; }

    public void OnSorting(PopupBase popup)
    {
        var order = PopupSortingGroup.OrderOf(SortingMode);
        Node.GetOrAdd<SpriteMask>().Range = new(Layer.Default, order - 1, order);
    }
}
