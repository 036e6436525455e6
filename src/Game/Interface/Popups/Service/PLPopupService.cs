namespace Pelorin.Manager.Popup;

/// <summary>Opens every popup of the game, by its class: now, or after all others.</summary>
public sealed partial class PLPopupService : PopupService
{
    private readonly CombinedPopupFilter popupFilter = [new SceneFilter()];
    private readonly PopupQueue popupQueue;
    private RoomForPopups room = null!;
    private DoubleClickShield shield = null!;

    public PLPopupService()
    {
        popupQueue = new(this);
        PopupClosed += _ => popupQueue.OpenNext();
    }

    /// <summary>It is on the screen and begins to open.</summary>
    public event Action<PopupBase>? PopupOpening;

    /// <summary>It stands, and the player can use it.</summary>
    public event Action<PopupBase>? PopupOpened;

    /// <summary>It is gone. The next one from the queue may already be there.</summary>
    public event Action<PopupBase>? PopupClosed;

    /// <summary>Whether somebody waits for the end of all popups, to open another one in the place of the last.</summary>
    public Func<bool>? IsAwaited { get; set; }

    public PopupLoader PopupLoader { get; private set; } = null!;

    /// <summary>When a popup last began to come or go. Since then the keyboard may speak to another one.</summary>
    internal double ChangedAt { get; private set; }

    public static PLPopupService Build(Node parent)
    {
        var root = new UiNode("popups", parent);
        root.Add(new ScreenCanvas { Layer = Layer.Popups });
        return root.Add(new PLPopupService { PopupRoot = root });
    }

    public void OpenPopup<T>(Action<T>? openCallback = null, PopupOverrides overrides = default) where T : PopupBase =>
        Prepare(null, openCallback, overrides)();

    public void OpenPopup<T, TData>(TData popupData, Action<T>? openCallback = null, PopupOverrides overrides = default)
        where T : PopupBase<TData>
        where TData : class, IPopupData =>
        Prepare(popupData, openCallback, overrides)();

    /// <summary>Waits until no other popup is open or waiting, and the star of a won level has landed.</summary>
    public void EnqueuePopup<T>(Action<T>? openCallback = null, PopupOverrides overrides = default) where T : PopupBase =>
        Enqueue(typeof(T), Prepare(null, openCallback, overrides));

    public void EnqueuePopup<T, TData>(TData popupData, Action<T>? openCallback = null, PopupOverrides overrides = default)
        where T : PopupBase<TData>
        where TData : class, IPopupData =>
        Enqueue(typeof(T), Prepare(popupData, openCallback, overrides));

    /// <summary>The first popup of that class on the screen.</summary>
    public T? Get<T>() where T : class => Module.FindActive<T>();

    public List<PopupBase> GetActivePopups() => GetActivePopups<PopupBase>();

    public List<T> GetActivePopups<T>() where T : class, IPopup => Module.ActivePopups.OfType<T>().ToList();

    public bool HasOpenPopups() => Get<IPopup>() != null;

    public bool IsOpenOrPending<T>() where T : class =>
        popupQueue.Contains(typeof(T)) || PopupLoader.IsLoading(typeof(T)) || Get<T>() != null;

    public bool HasOpenOrPendingPopups() => popupQueue.Count > 0 || HasOpenOrLoadingPopups();

    internal bool HasOpenOrLoadingPopups() => PopupLoader.LoadingPopupCount > 0 || IsLoadingPopups || HasOpenPopups();

    /// <summary>One that is just opening closes as soon as it stands. Those that wait their turn still come.</summary>
    public void CloseAllPopups()
    {
        foreach (var popup in Module.ActivePopups)
        {
            if (popup is PopupBase own)
            {
                own.ForceClose();
            }
            else
            {
                popup.OnClickClose();
            }
        }
    }

    /// <summary>For what makes way at a click without being a popup: the second half of a double click isn't meant for what lay below.</summary>
    internal void ShieldFromDoubleClick() => shield.Raise();

    public void ClearQueuedPopups() => popupQueue.Clear();

    private void Enqueue(Type popupType, Action open)
    {
        if (QuestBoard.IsStarDue)
        {
            popupQueue.Add(popupType, open);
            this.CallAfter(Wait.While(static () => QuestBoard.IsStarDue), popupQueue.OpenNext);
        }
        else
        {
            popupQueue.EnqueueOpenPopup(popupType, open);
        }
    }

    /// <summary>When it opens, nobody knows any more whether the player has just asked for it.</summary>
    private Action Prepare<T>(IPopupData? data, Action<T>? callback, PopupOverrides overrides) where T : PopupBase
    {
        // The back key asks as it is let go.
        var isExpected = Runtime.Input.Primary.WentUp || Runtime.Input.Keystrokes.Count > 0 || Runtime.Input.WentUp(Key.Escape);
        return () => Open(data, callback, overrides, isExpected);
    }

    private void Open<T>(IPopupData? data, Action<T>? callback, PopupOverrides overrides, bool isExpected) where T : PopupBase
    {
        if (!popupFilter.Valid(typeof(T), data))
        {
            Log.Warning($"Attempted to open invalid popup {typeof(T).FullName}");
            return;
        }

        if (typeof(T).IsAssignableTo(typeof(IUniquePopup)) && Get<T>() is IUniquePopup shown)
        {
            if (data != null)
            {
                shown.OnAttemptedReopen(data);
            }
            else
            {
                shown.OnAttemptedReopen();
            }

            return;
        }

        var template = PopupLoader.GetPopupPrefab<T>(overrides);
        if (!PopupLoader.IsReady(template, () => OpenPrepared(data, callback, overrides, isExpected)))
        {
            return;
        }

        var popup = ShowPopup<T>(template, data, overrides.Layer, useLayerBlocker: !overrides.NoBlocker);
        if (overrides.OverBlackScreen)
        {
            Module.SortLayer(popup.Layer!.Value, LayerAboveAll);
        }

        popup.CanvasSortingSetupDone();
        popup.IsExpected = isExpected;
        callback?.Invoke(popup);
    }

    /// <summary>Much may have happened since it was asked for, so everything is looked at anew.</summary>
    private void OpenPrepared<T>(IPopupData? data, Action<T>? callback, PopupOverrides overrides, bool isExpected) where T : PopupBase
    {
        Open(data, callback, overrides, isExpected);
        popupQueue.OpenNext();
    }
}
