/*
 * Offers two ways to show a SimplePopup: at once from the prefab that PopupLoader returns, or
 * through an asset reference that is loaded first. The OK variants of both build their data in
 * GetSimpleOkPopupData.
 */
namespace Pelorin.Manager.Popup;

/// <summary>For whatever needs no popup of its own: a header, a text and some buttons.</summary>
public sealed partial class PLPopupService
{
    /// <summary>
    /// The path ends in the class name, so renaming SimplePopup changes which asset is looked for.
    /// </summary>
    private static readonly AssetReferenceComponent SimplePopupReference = new($"{PopupCatalogue.Folder}/{nameof(SimplePopup)}");

    public SimplePopup ShowSimplePopup(SimplePopupData data, int? layer = null) =>
        ShowPopup<SimplePopup>(PopupLoader.GetPopupPrefab<SimplePopup>(), data, layer);

    /// <summary>
    /// Returns the popup directly, while the addressable variants hand it over only through
    /// onOpened, as loading comes first.
    /// </summary>
    public SimplePopup ShowSimpleOkPopup(string header, string desc, Action<IPopup>? onConfirm = null) =>
        ShowSimplePopup(GetSimpleOkPopupData(header, desc, onConfirm));

    /// <summary>Loads what it is built from first.</summary>
    public void ShowSimpleAddressablePopup(SimplePopupData data, Action<SimplePopup>? onOpened = null, int? layer = null) =>
        ShowAddressablePopup(SimplePopupReference, data, onOpened, layer);

    public void ShowSimpleAddressableOkPopup(string header, string desc, Action<IPopup>? onConfirm = null) =>
        ShowSimpleAddressablePopup(GetSimpleOkPopupData(header, desc, onConfirm));

    /// <summary>
    /// Without onConfirm the button has no OnClicked action of its own.
    /// </summary>
    private static SimplePopupData GetSimpleOkPopupData(string header, string desc, Action<IPopup>? onConfirm) => new()
    {
        Header = header,
        Description = desc,
        Buttons = [new SubmitButtonData { Text = LocaUtilities.GetTranslation("btn_ok"), OnClicked = onConfirm }],
    };
}
