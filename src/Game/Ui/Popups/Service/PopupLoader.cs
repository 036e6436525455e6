using Vostrel.Modules.PopupModule;
using Vostrel.Services.ResourceManagement;

namespace Pelorin.Manager.Popup;

/// <summary>Finds the templates of popups by class and name.</summary>
public sealed class PopupLoader(PopupModule module)
{
    public static NodeTemplate GetPopupPrefab<T>(PopupOverrides overrides = default) where T : PopupBase
    {
        var name = string.IsNullOrEmpty(overrides.PrefabName) ? typeof(T).Name : overrides.PrefabName;
        return Runtime.Current.Platform.Assets.Get<NodeTemplate>(PopupCatalogue.Folder, name)
            ?? throw new InvalidOperationException($"Failed to load prefab for popup with name '{name}'");
    }

    /// <summary>Builds a popup before it is needed, so that it opens without a hitch.</summary>
    public void PreloadPopup<T>(PopupOverrides overrides = default) where T : PopupBase =>
        module.Prepare(GetPopupPrefab<T>(overrides));
}
