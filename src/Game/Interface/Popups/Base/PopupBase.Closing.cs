using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>However a popup goes, and whatever fails on the way, it always ends closed and tells of it.</summary>
public abstract partial class PopupBase
{
    /// <summary>What the cross, the back key and the game's own code call. A popup may have reasons to stay.</summary>
    public virtual void OnClickClose()
    {
        if (!Runtime.Input.WentDown(Key.Escape) || CloseOnBackButton && Bootstrap.BackKeyIsFree)
        {
            Close();
        }
    }

    /// <summary>Begins to close, whatever reasons there are. Only an open popup does.</summary>
    public void Close()
    {
        if (!IsOpen)
        {
            return;
        }

        State = PopupState.Closing;
        try
        {
            OnBeforeClose();
            EventClosing?.Invoke(this);
        }
        finally
        {
            GiveUpBlocker();
            DoClose();
        }
    }

    /// <summary>Closes now, or as soon as it has opened.</summary>
    public void ForceClose()
    {
        if (IsActive)
        {
            Run(CloseOnceOpen());
        }
    }

    /// <summary>Away at once, without the closing motion.</summary>
    public void ForceCloseInstant()
    {
        if (IsActive)
        {
            StopRoutines();
            CloseAnimationFinished();
        }
    }

    public void CloseAnimationFinished()
    {
        State = PopupState.Closed;
        GiveUpBlocker();
        try
        {
            OnAfterClose();
            var next = WhenClosed;
            WhenClosed = null;
            next?.Invoke();
        }
        finally
        {
            EventClosed?.Invoke(this);
        }
    }

    protected virtual void OnBlockerClick()
    {
        if (CloseOnBlockerClick)
        {
            OnClickClose();
        }
    }

    /// <summary>Somebody has hidden it without asking.</summary>
    protected override void Deactivated()
    {
        if (!IsClosed)
        {
            CloseAnimationFinished();
        }
    }

    private void DoClose()
    {
        if (animator != null)
        {
            animator.SetTrigger(PopupMotion.Close);
        }
        else
        {
            CloseAnimationFinished();
        }
    }

    private IEnumerator CloseOnceOpen()
    {
        while (IsOpening)
        {
            yield return null;
        }

        if (IsOpen)
        {
            OnClickClose();
        }
    }

    private void GiveUpBlocker()
    {
        if (blocker?.Clicked == OnBlockerClick)
        {
            blocker.Clicked = null;
        }

        blocker = null;
    }
}
