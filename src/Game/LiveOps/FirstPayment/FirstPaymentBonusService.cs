namespace Assets.Scripts.Manager;

public sealed class FirstPaymentBonusService : Component, IService;
