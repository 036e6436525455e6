using Pelorin.Miscellaneous;

namespace Pelorin.Manager.Popup;

/// <summary>What follows when any popup comes or goes.</summary>
public sealed partial class PLPopupService
{
    /// <summary>What the player is asked while the game starts lies before the loading screen.</summary>
    private static Layer UsualLayer => Runtime.Scenes.Active.Name == SceneNames.Loading ? Layer.LoadingScreen : Layer.Popups;

    /// <summary>A load may wait for the answer to a question: then the player must see it.</summary>
    private static Layer LayerAboveAll => LoadingScreenService.CoversGame ? Layer.LoadingScreen : Layer.OverBlackscreen;

    private static PLAudioService Sounds => ServiceManager.GetService<PLAudioService>();

    /// <summary>Players want these without a hitch, and the loading screen still covers the clinic.</summary>
    public override void OnSceneReady()
    {
        if (PelorinSceneService.IsInClinic)
        {
            PopupLoader.PreloadPopup<StartPopup>(PopupOverrides.WithPrefabName("LevelStartPopupNormal"));
            PopupLoader.PreloadPopup<PremiumShopPopup>();
        }
    }

    protected override void OnRegisterService()
    {
        Module.FindDarkness = static () => Art.Find("light/dim");
        Module.IsNextWaiting = IsNextWaiting;
        PopupLoader = new(Module);
        room = new(Module);
        Node.Add(new KeyboardFocus(Module));
        shield = DoubleClickShield.Build(Node);
        Module.EventPopupOpened += OnPopupOpened;
        Module.EventPopupClosing += OnPopupClosing;
        Module.EventPopupClosed += OnPopupClosed;
    }

    protected override void OnLoadFailed() => popupQueue.OpenNext();

    private bool IsNextWaiting() => popupQueue.Count > 0
        || GetActivePopups().Exists(static popup => popup.GivesWay)
        || IsAwaited?.Invoke() == true;

    private void OnPopupsChanged(IPopup popup)
    {
        room.Refresh();

        // What goes behind another one, such as an opened present, leaves the same under the pointer.
        if (popup.Layer >= Module.CurrentMaxLayer)
        {
            shield.Raise();
        }
    }

    private void OnPopupOpened(IPopup popup)
    {
        StandardInputMode.Instance.Paused = true;
        Module.SortLayer(popup.Layer!.Value, UsualLayer);
        ChangedAt = Clock.SeenNow;
        if (Module.OpenedPopups.Count == 1)
        {
            // Enter would press once more what has brought it. Buttons of popups see to that by themselves.
            Runtime.Focus.Set(null);
        }

        OnPopupsChanged(popup);
        Sounds.PlayUISound(SoundEnum.PopupOpen);
        if (popup is PopupBase own)
        {
            own.EventOpened -= OnPopupStands;
            own.EventOpened += OnPopupStands;
            PopupOpening?.Invoke(own);
        }
    }

    private void OnPopupClosing(IPopup popup)
    {
        ChangedAt = Clock.SeenNow;
        OnPopupsChanged(popup);
    }

    private void OnPopupStands(IPopup popup)
    {
        KeyboardFocus.Enter(popup);
        PopupOpened?.Invoke((PopupBase)popup);
    }

    private void OnPopupClosed(IPopup popup)
    {
        if (Module.OpenedPopups.Count == 0)
        {
            StandardInputMode.Instance.Paused = false;
        }

        OnPopupsChanged(popup);
        Sounds.PlayUISound(SoundEnum.PopupClose);
        if (Module.CurrentPopup is { } next)
        {
            KeyboardFocus.Enter(next);
        }

        if (popup is PopupBase own)
        {
            PopupClosed?.Invoke(own);
        }
    }
}
