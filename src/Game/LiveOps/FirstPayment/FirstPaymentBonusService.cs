namespace Assets.Scripts.Manager;

public sealed class FirstPaymentBonusService : Component, IService
{
    public void FirstPaymentItemClicked()
    {
    }
}
