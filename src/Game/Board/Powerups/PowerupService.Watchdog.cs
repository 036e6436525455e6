namespace Pelorin.BubbleMinigame;

/// <summary>
/// A won board takes itself apart without the player. Should that ever get stuck, the level ends all the same, and the
/// player gets something for the wait.
/// </summary>
public sealed partial class PowerupService : IUpdating
{
    private readonly List<BubbleTypeWithColor> usedPowerups = [];
    private double lastSign;
    private bool isGuarding;

    void IUpdating.Update()
    {
        if (isGuarding && Clock.Now - lastSign > Constants.EndscreenFreezeFixWaitTime)
        {
            isGuarding = false;
            Log.Error($"PowerupService: User {ServiceManager.GetService<SavegameService>().UserData?.SupportKey} encountered an Endscreen freeze "
                + $"in Level {ServiceManager.GetService<LevelService>().Id} "
                + $"Used Powerups in the Endscreen: {string.Concat(usedPowerups.Select(powerup => powerup + "->"))} "
                + $"Last Powerup: {usedPowerups.LastOrDefault()}");
            ServiceManager.GetService<CoinService>().IncreaseCoinsBecauseOfCompensation();
            TimeScale.ChangeTimeScale(1);
            ServiceManager.GetService<AvatarService>().StartHideAnimation();
        }
    }

    private void WatchEndOfLevel()
    {
        Game.EventShown += happened =>
        {
            lastSign = Clock.Now;
            isGuarding |= Game.GameHasBeenWon;
            if (isGuarding && happened.Kind == BoardEventKind.PowerupTriggered)
            {
                usedPowerups.Add(happened.Identity);
            }
        };
        Game.OnGameWonAndConnectionsCleared += () => isGuarding = false;
    }
}
