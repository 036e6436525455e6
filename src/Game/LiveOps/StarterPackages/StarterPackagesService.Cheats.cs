/*
 * Opens the current offer by cheat, without asking whether it is due.
 */
namespace Assets.Scripts.Manager;

public sealed partial class StarterPackagesService
{
    [Cheat(ClosePopup = true)]
    public void CheatShowStarterPackagePopup() => ShowStarterPackagePopup();
}
