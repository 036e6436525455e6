namespace Vostrel.Services.Popups;

/// <summary>Popups whose templates have to be loaded first.</summary>
public abstract partial class PopupService
{
    private int runningLoads;

    public bool IsLoadingPopups => runningLoads > 0;

    /// <param name="address">The key of the template. Where there is none, nothing opens.</param>
    /// <param name="data">What it is to show.</param>
    /// <param name="onOpened">Receives the popup.</param>
    /// <param name="layer">Left out: the next one above all that are open when it arrives.</param>
    /// <param name="closeOtherPopupsOnSameLayer">Takes them away at once.</param>
    /// <param name="useLayerBlocker">Whether the game below is out of reach, from now on.</param>
    /// <param name="reuseDuplicates">An open popup of that class shows the new data instead.</param>
    public void ShowAddressablePopup<T>(
        string address,
        IPopupData? data = null,
        Action<T>? onOpened = null,
        int? layer = null,
        bool closeOtherPopupsOnSameLayer = false,
        bool useLayerBlocker = true,
        bool reuseDuplicates = false) where T : class, IPopup
    {
        if (reuseDuplicates && GetOpenPopups().OfType<T>().FirstOrDefault() is { } shown)
        {
            shown.OnOpen(data);
            onOpened?.Invoke(shown);
            return;
        }

        var blockedLayer = layer ?? CurrentMaxLayer + 1;
        if (useLayerBlocker)
        {
            Module.ShowLayerBlocker(blockedLayer);
        }

        runningLoads++;
        ServiceManager.GetService<ResourceService>().LoadRessource<NodeTemplate>(
            template =>
            {
                runningLoads--;
                if (useLayerBlocker)
                {
                    Module.HideLayerBlocker(blockedLayer);
                }

                if (template == null)
                {
                    OnLoadFailed();
                    return;
                }

                var popup = ShowPopup<T>(template, data, layer, closeOtherPopupsOnSameLayer, useLayerBlocker);
                onOpened?.Invoke(popup);
            },
            address);
    }

    public void ShowAddressablePopup<T>(
        AssetReferenceComponent reference,
        IPopupData? data = null,
        Action<T>? onOpened = null,
        int? layer = null,
        bool closeOtherPopupsOnSameLayer = false,
        bool useLayerBlocker = true,
        bool reuseDuplicates = false) where T : class, IPopup =>
        ShowAddressablePopup(
            reference.RuntimeKey, data, onOpened, layer, closeOtherPopupsOnSameLayer, useLayerBlocker, reuseDuplicates);

    /// <summary>Whoever waited for the popup need not wait any longer.</summary>
    protected virtual void OnLoadFailed()
    {
    }
}
