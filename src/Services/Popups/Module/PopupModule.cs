namespace Vostrel.Modules.PopupModule;

/// <summary>
/// Puts popups on the screen, on layers above each other, and knows which are there. What was shown once is kept and
/// shown again, until <see cref="DestroyUnused"/>.
/// </summary>
public sealed partial class PopupModule : Component, IModule, IUpdating
{
    private readonly SortedList<int, PopupLayer> layers = [];
    private readonly List<IPopup> openedPopups = [];

    /// <summary>All that were ever made. Those of one template stand together.</summary>
    private readonly List<(NodeTemplate Template, IPopup Popup)> instances = [];

    public event Action<IPopup>? EventPopupOpened;

    /// <summary>Raised as soon as an animated popup begins to go.</summary>
    public event Action<IPopup>? EventPopupClosing;

    public event Action<IPopup>? EventPopupClosed;

    public UiNode PopupRoot { get; set; } = null!;

    /// <summary>The highest layer with an open popup; 0 where there is none.</summary>
    public int CurrentMaxLayer { get; private set; }

    /// <summary>The one that the back key closes.</summary>
    public IPopup? CurrentPopup { get; private set; }

    /// <summary>In the order in which they were opened.</summary>
    public IReadOnlyList<IPopup> OpenedPopups => openedPopups;

    /// <summary>All that can be seen, those included that are just closing.</summary>
    public List<IPopup> ActivePopups =>
        instances.Where(static instance => instance.Popup.Node.Active).Select(static instance => instance.Popup).ToList();

    /// <summary>The first one of that class that can be seen. Asked in every frame, so it makes no list.</summary>
    public T? FindActive<T>() where T : class
    {
        foreach (var (_, popup) in instances)
        {
            if (popup.Node.Active && popup is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The open popup of exactly that class which was opened first.</summary>
    public T? GetPopupOfType<T>() where T : class, IPopup => (T?)openedPopups.Find(popup => popup.GetType() == typeof(T));

    public bool IsPopupActive<T>() where T : class, IPopup => GetPopupOfType<T>()?.Node.ActiveInHierarchy == true;

    public void CloseAllPopups()
    {
        foreach (var popup in openedPopups.AsEnumerable().Reverse().ToArray())
        {
            popup.OnClickClose();
        }
    }

    public void CloseCurrentPopup() => CurrentPopup?.OnClickClose();

    public void DestroyPopup(IPopup popup)
    {
        OnPopupClosed(popup);
        instances.RemoveAll(instance => instance.Popup == popup);
        popup.Node.Destroy();
    }

    /// <summary>For changes of scenes: with the popups that nobody sees their pictures leave memory.</summary>
    public void DestroyUnused()
    {
        foreach (var (_, popup) in instances.FindAll(instance => !instance.Popup.Node.Active && !openedPopups.Contains(instance.Popup)))
        {
            DestroyPopup(popup);
        }
    }

    void IModule.Dispose()
    {
        instances.Clear();
        openedPopups.Clear();
        layers.Clear();
    }

    private void OnPopupClosing(IPopup popup)
    {
        RefreshShades();
        EventPopupClosing?.Invoke(popup);
    }

    private void OnPopupClosed(IPopup popup)
    {
        if (TakeAway(popup))
        {
            EventPopupClosed?.Invoke(popup);
        }
    }

    private bool TakeAway(IPopup popup)
    {
        if (!openedPopups.Remove(popup))
        {
            return false;
        }

        popup.Node.Active = false;
        FindCurrentPopup();
        if (popup.Layer is { } number)
        {
            HideLayerBlocker(number);
        }

        RefreshShades();
        return true;
    }

    /// <summary>On the highest layer the one that was opened first.</summary>
    private void FindCurrentPopup()
    {
        CurrentPopup = null;
        CurrentMaxLayer = 0;
        for (var i = openedPopups.Count - 1; i >= 0; i--)
        {
            if (openedPopups[i].Layer >= CurrentMaxLayer)
            {
                CurrentPopup = openedPopups[i];
                CurrentMaxLayer = openedPopups[i].Layer!.Value;
            }
        }
    }
}
