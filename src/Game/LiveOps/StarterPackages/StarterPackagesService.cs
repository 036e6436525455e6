namespace Assets.Scripts.Manager;

public sealed class StarterPackagesService : Component, IService
{
    public void OnStarterPackageWasPurchased()
    {
    }
}
