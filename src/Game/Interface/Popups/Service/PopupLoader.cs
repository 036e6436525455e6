namespace Pelorin.Manager.Popup;

/// <summary>Finds the templates of popups by class and name, and waits for popups that have to prepare themselves.</summary>
public sealed class PopupLoader(PopupModule module)
{
    private readonly Dictionary<IPopup, Action> loading = [];
    private readonly HashSet<IPopup> prepared = [];

    public int LoadingPopupCount => loading.Count;

    public static NodeTemplate GetPopupPrefab<T>(PopupOverrides overrides = default) where T : PopupBase
    {
        var name = string.IsNullOrEmpty(overrides.PrefabName) ? typeof(T).Name : overrides.PrefabName;
        return Runtime.Current.Platform.Assets.Get<NodeTemplate>(PopupCatalogue.Folder, name)
            ?? throw new InvalidOperationException($"Failed to load prefab for popup with name '{name}'");
    }

    /// <summary>Builds a popup before it is needed, so that it opens without a hitch.</summary>
    public void PreloadPopup<T>(PopupOverrides overrides = default) where T : PopupBase =>
        IsReady(GetPopupPrefab<T>(overrides), static () => { });

    /// <summary>Asked in every frame, so it makes no list.</summary>
    public bool IsLoading(Type popupType)
    {
        foreach (var popup in loading.Keys)
        {
            if (popup.GetType() == popupType)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether a popup can be shown at once. If not, it is on its way.</summary>
    /// <param name="template">What builds it.</param>
    /// <param name="whenReady">Called only if it was not ready.</param>
    internal bool IsReady(NodeTemplate template, Action whenReady)
    {
        if (module.Prepare(template) is not IAsyncInitializedPopup popup || prepared.Contains(popup))
        {
            return true;
        }

        if (loading.TryGetValue(popup, out var others))
        {
            loading[popup] = others + whenReady;
            return false;
        }

        loading.Add(popup, whenReady);
        try
        {
            popup.InitializeAsync(() => Finish(popup));
        }
        catch
        {
            loading.Remove(popup);
            throw;
        }

        return false;
    }

    private void Finish(IPopup popup)
    {
        if (loading.Remove(popup, out var whenReady))
        {
            prepared.Add(popup);
            whenReady();
        }
    }
}
