using Vostrel.Engine.Interface;
using Vostrel.Modules;
using Vostrel.Modules.PopupModule;
using Vostrel.Services.ResourceManagement;

namespace Vostrel.Services.Popups;

/// <summary>Opens popups from their templates, each above all that are there.</summary>
public abstract class PopupService : ModuleService<PopupModule>
{
    /// <summary>What all popups lie on.</summary>
    public UiNode PopupRoot { get; init; } = null!;

    public int CurrentMaxLayer => Module.CurrentMaxLayer;

    public PopupModule GetModule() => Module;

    /// <summary>All that can be seen, also those that are just closing.</summary>
    public List<IPopup> GetDisplayedPopups() => Module.ActivePopups;

    /// <param name="template">What builds the popup.</param>
    /// <param name="data">What it is to show.</param>
    /// <param name="layer">Left out: the next one above all open popups.</param>
    /// <param name="closeOtherPopupsOnSameLayer">Takes them away at once.</param>
    /// <param name="useLayerBlocker">Whether the game below is darkened and out of reach.</param>
    public T ShowPopup<T>(
        NodeTemplate template,
        IPopupData? data = null,
        int? layer = null,
        bool closeOtherPopupsOnSameLayer = false,
        bool useLayerBlocker = true) where T : class, IPopup =>
        (T)Module.OpenPopup(template, data, layer ?? CurrentMaxLayer + 1, closeOtherPopupsOnSameLayer, useLayerBlocker);

    protected override void PreRegisterModule() => Module.PopupRoot = PopupRoot;
}
