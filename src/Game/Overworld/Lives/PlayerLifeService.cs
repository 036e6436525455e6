namespace Pelorin.UI;

public sealed class PlayerLifeService : Component, IService
{
    public int CurrentLifeAmount
    {
        get => Account.GetPlayerLifes();
        set => Account.SetPlayerLifes(value);
    }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();
}
