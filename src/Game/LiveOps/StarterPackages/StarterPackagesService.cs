namespace Assets.Scripts.Manager;

public sealed class StarterPackagesService : Component, IService
{
    public void OnStarterPackageWasPurchased()
    {
    }

    public bool PopupCanBeShown() => false;

    /// <summary>Offers a package in place of the loss of a life, and says whether it did.</summary>
    public bool CheckAndHandleStarterPackage(bool forceShow) => false;
}
