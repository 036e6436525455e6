using System.Collections;

namespace Pelorin.UI.Popups;

public abstract partial class PopupBase
{
    /// <summary>In so short a time nobody notices what has come by itself: taps are meant for what was there before.</summary>
    private const double SecondsToNotice = 0.5;

    private double openedAt;

    public virtual void OnOpen(IPopupData? data)
    {
        if (!IsClosed)
        {
            throw new InvalidOperationException($"Invalid state for operation\nstate was:{State} expected:{PopupState.Closed}");
        }

        if (!IsInitialized)
        {
            animator = Node.Get<AnimationMachine>();
            handlers = Node.GetAllInChildren<IPopupHandler>();
            Initialize();
            Tell<IPopupInitializeHandler>(handler => handler.OnInitialize(this));
            IsInitialized = true;
        }

        State = PopupState.Opening;
        openedAt = Clock.SeenNow;
        IsExpected = true;
        TakeOverBlocker();
        OnBeforeOpen();
        Tell<IPopupBeforeOpenHandler>(handler => handler.OnBeforeOpen(this));
        if (animator == null && IsOpening)
        {
            OpenAnimationFinished();
        }
    }

    public void CanvasSortingSetupDone()
    {
        OnCanvasSortingSetupDone();
        Tell<IPopupSortingHandler>(handler => handler.OnSorting(this));
    }

    /// <summary>Called by the opening motion, or earlier by a popup that wants its buttons at once.</summary>
    public virtual void OpenButtons()
    {
        Sounds.Play(SoundEnum.PopupButtons, SoundBus.UI, volume: 1, playDelayed: 0.5f);
        EventOpenButtons?.Invoke();
    }

    public void OpenAnimationFinished() => Run(Stand());

    private IEnumerator Stand()
    {
        while (!IsExpected && (Clock.SeenNow - openedAt < SecondsToNotice || Runtime.Input.Primary.IsHeld))
        {
            yield return null;
        }

        State = PopupState.Open;
        try
        {
            OnAfterOpen();
            Tell<IPopupAfterOpenHandler>(handler => handler.OnAfterOpen(this));
        }
        finally
        {
            EventOpened?.Invoke(this);
        }
    }

    private void Tell<T>(Action<T> news) where T : IPopupHandler
    {
        foreach (var handler in handlers.OfType<T>())
        {
            news(handler);
        }
    }

    /// <summary>The popup that was opened last on a layer hears of taps beside it.</summary>
    private void TakeOverBlocker()
    {
        blocker = Node.Parent?.Get<PopupLayer>()?.Blocker;
        blocker?.Clicked = OnBlockerClick;
    }
}
