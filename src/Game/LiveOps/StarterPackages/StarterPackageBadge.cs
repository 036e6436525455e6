/*
 * Shows the current starter package in the side menu with its picture and the time left. Ticks of
 * the service bring the badge up and renew the time, the end of the offer hides it, and a click
 * asks for the popup.
 */
namespace Assets.Scripts.UI;

/// <summary>The package for new players, as long as it stands.</summary>
public sealed class StarterPackageBadge : SideMenuBadge
{
    public StarterPackageBadge()
        : base("honey")
    {
        Packages.OnStarterPackageTickAction += HandleTick;
        Packages.OnOfferEnded += Hide;
        Show();
    }

    private static StarterPackagesService Packages => ServiceManager.GetService<StarterPackagesService>();

    protected internal override void StopListening()
    {
        Packages.OnStarterPackageTickAction -= HandleTick;
        Packages.OnOfferEnded -= Hide;
    }

    protected override void Clicked() => Packages.CheckAndHandleStarterPackage(forceShow: true);

    private void Show()
    {
        IsShown = Packages.CanShowCurrentAvailableStarterPackageInTimer();
        if (IsShown)
        {
            // The check above is true only if there is a current package, so this can't be null
            // here.
            Picture.Sprite = Art.Find("presents/" + Packages.GetCurrentlyAvailableStarterPackage()!.StarterPackageId);
        }
    }

    /// <summary>Also the first one of an offer that is new.</summary>
    private void HandleTick(int seconds)
    {
        // Looks the package up only while hidden, not at each tick.
        if (!IsShown)
        {
            Show();
        }

        ShowTime(TimeSpan.FromSeconds(seconds));
    }

    private void Hide() => IsShown = false;
}
