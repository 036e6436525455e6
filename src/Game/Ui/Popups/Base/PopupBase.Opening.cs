using Vostrel.Engine.Animations;
using Vostrel.Modules.PopupModule;

namespace Pelorin.UI.Popups;

public abstract partial class PopupBase
{
    public virtual void OnOpen(IPopupData? data)
    {
        if (!IsClosed)
        {
            throw new InvalidOperationException($"Invalid state for operation\nstate was:{State} expected:{PopupState.Closed}");
        }

        if (!IsInitialized)
        {
            animator = Node.Get<AnimationMachine>();
            Initialize();
            IsInitialized = true;
        }

        State = PopupState.Opening;
        TakeOverBlocker();
        OnBeforeOpen();
        if (animator == null && IsOpening)
        {
            OpenAnimationFinished();
        }
    }

    public void CanvasSortingSetupDone() => OnCanvasSortingSetupDone();

    /// <summary>Called by the opening motion, or earlier by a popup that wants its buttons at once.</summary>
    public virtual void OpenButtons()
    {
        Sounds.Play(SoundEnum.PopupButtons, SoundBus.UI, volume: 1, playDelayed: 0.5f);
        EventOpenButtons?.Invoke();
    }

    public void OpenAnimationFinished()
    {
        State = PopupState.Open;
        try
        {
            OnAfterOpen();
        }
        finally
        {
            EventOpened?.Invoke(this);
        }
    }

    /// <summary>The popup that was opened last on a layer hears of taps beside it.</summary>
    private void TakeOverBlocker()
    {
        blocker = Node.Parent?.Get<PopupLayer>()?.Blocker;
        if (blocker != null)
        {
            blocker.Clicked = OnBlockerClick;
        }
    }
}
