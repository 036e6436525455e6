using Vostrel.Services.ResourceManagement;

namespace Pelorin.UI.Popups;

/// <summary>All popups of the game by the names of their templates.</summary>
internal static class PopupCatalogue
{
    public const string Folder = "Prefabs/Interface/Popup";

    public static void AddTo(TemplateCatalogue templates)
    {
        Add<AllowCancelPopup>();
        Add<ConnectionErrorPopup>();
        Add<ErrorTextPopup>();

        void Add<T>() where T : PopupBase, new() => templates.Add($"{Folder}/{typeof(T).Name}", PopupFrame.Build<T>);
    }
}
