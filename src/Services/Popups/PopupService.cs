namespace Vostrel.Services.Popups;

/// <summary>Opens popups from their templates, each above all that are there.</summary>
public abstract partial class PopupService : ModuleService<PopupModule>
{
    private readonly HashSet<object> exitGameBlockers = [];

    /// <summary>What all popups lie on.</summary>
    public UiNode PopupRoot { get; init; } = null!;

    /// <summary>Whether the back key asks about leaving the game when no popup is open.</summary>
    public bool UseCloseGamePopup { get; init; }

    /// <summary>What it asks with.</summary>
    public NodeTemplate? CloseGamePopup { get; init; }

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

    public bool IsOpen<T>() where T : class => Module.FindActive<T>() != null;

    /// <summary>Without those that are just closing.</summary>
    public List<IPopup> GetOpenPopups() =>
        Module.OpenedPopups.Where(static popup => popup is not IAnimatedPopup { IsClosing: true }).ToList();

    /// <param name="popup">Nothing happens without one.</param>
    /// <param name="force">Also one that the player can't close.</param>
    public static void ClosePopup(IPopup? popup, bool force = false)
    {
        if (force && popup is IAnimatedPopup animated)
        {
            animated.Close();
        }
        else
        {
            popup?.OnClickClose();
        }
    }

    /// <summary>The last one first.</summary>
    public void CloseAllPopups(bool force)
    {
        foreach (var popup in Module.OpenedPopups.Reverse().ToArray())
        {
            ClosePopup(popup, force);
        }
    }

    public void CloseCurrentPopup(bool force = false) => ClosePopup(Module.CurrentPopup, force);

    /// <summary>Keeps the back key from asking about leaving the game, until all who did so have taken it back.</summary>
    public void AddExitGameBlocker(object blocker)
    {
        exitGameBlockers.Add(blocker);
        Module.UseCloseGamePopup = false;
    }

    public void RemoveExitGameBlocker(object blocker)
    {
        exitGameBlockers.Remove(blocker);
        Module.UseCloseGamePopup = UseCloseGamePopup && exitGameBlockers.Count == 0;
    }

    protected override void PreRegisterModule()
    {
        Module.PopupRoot = PopupRoot;
        Module.UseCloseGamePopup = UseCloseGamePopup;
        Module.CloseGamePopup = CloseGamePopup;
    }
}
