namespace Assets.Scripts.UI;

public sealed class SideMenuService : Component, IService
{
    /// <summary>A won level has put something into the piggy bank.</summary>
    public void HandlePiggyBankIncrease()
    {
    }
}
