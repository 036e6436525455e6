/*
 * Keeps the parrot in the side menu in step with the bonus. The constructor subscribes to both
 * events and then reads the state as it is, since the unlocking or the purchase may have come
 * before the badge existed.
 */
namespace Assets.Scripts.UI;

/// <summary>The parrot that comes with the first purchase.</summary>
public sealed class FirstPaymentBadge : SideMenuBadge
{
    public FirstPaymentBadge()
        : base("pink", Art.Find("presents/parrot"))
    {
        Bonus.OnFirstPaymentBonusUnlocked += Show;
        Bonus.OnFirstPaymentBonusBought += Hide;
        // Both must hold: FirstPaymentBonusValid is false and the bonus is unlocked.
        IsShown = !Bonus.FirstPaymentBonusValid() && Bonus.IsUnlocked();
    }

    private static FirstPaymentBonusService Bonus => ServiceManager.GetService<FirstPaymentBonusService>();

    protected override void Clicked() => ServiceManager.GetService<PLPopupService>().OpenPopup<FirstPaymentBonusPopup>();

    private void Show() => IsShown = true;

    private void Hide() => IsShown = false;
}
