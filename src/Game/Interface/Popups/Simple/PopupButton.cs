/*
 * Sets caption, lock and click of one button from its data, counting the lock down in Update.
 */
namespace Vostrel.Services.Popups;

/// <summary>Does what the data of one button say.</summary>
internal sealed class PopupButton(PLButton button, BasePopupButtonData data, IPopup popup) : Component, IUpdating
{
    private float lockTimer = data.LockTime;

    public void Update()
    {
        // Once the lock has run out, ShowLock is no longer called, so a button disabled by its
        // click stays disabled.
        if (lockTimer > 0)
        {
            lockTimer -= Clock.Delta;
            ShowLock();
        }
    }

    protected override void Created()
    {
        button.Button.Clicked += OnClick;
        ShowLock();
    }

    private void ShowLock()
    {
        button.Button.Interactable = lockTimer <= 0;
        // Rounded up: 2.4 seconds left show as 3.
        button.Text = lockTimer > 0 ? $"( {Math.Ceiling(lockTimer)} )" : data.Caption;
    }

    private void OnClick()
    {
        button.Button.Interactable = !data.DisableOnClick;
        data.OnClicked?.Invoke(popup);
        if (data.ClosesPopup)
        {
            PopupService.ClosePopup(popup, force: true);
        }
    }
}
