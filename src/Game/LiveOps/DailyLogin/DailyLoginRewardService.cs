namespace Assets.Scripts.Manager;

public sealed class DailyLoginRewardService : Component, IService;
