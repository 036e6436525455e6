/*
 * Answers popup requests without opening anything: both OpenPopup overloads return without running
 * their callback, and the queries report that no popup exists. Callers have to cope with null from
 * Get and can't wait for openCallback.
 */
using Vostrel.Modules.PopupModule;

namespace Pelorin.Manager.Popup;

public sealed class PLPopupService : Component, IService
{
    public void OpenPopup<T>(Action<T>? openCallback = null, PopupOverrides overrides = default) where T : PopupBase, new()
    {
    }

    public void OpenPopup<T, TData>(TData popupData, Action<T>? openCallback = null, PopupOverrides overrides = default)
        where T : PopupBase<TData>, new()
        where TData : class, IPopupData
    {
    }

    /// <summary>The first popup of that class on the screen.</summary>
    public T? Get<T>() where T : class => null;

    public bool IsOpenOrPending<T>() where T : class => false;

    public bool HasOpenPopups() => false;

    public void ClearQueuedPopups()
    {
    }
}
