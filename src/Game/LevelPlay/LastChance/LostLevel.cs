namespace Pelorin.UI.Popups;

/// <summary>What follows when the player doesn't go on in a level, whichever popup asked last.</summary>
internal static class LostLevel
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    /// <summary>The level is lost. That costs a life; who has none left can buy one.</summary>
    /// <returns>Whether the player is to go home.</returns>
    public static bool Accept()
    {
        if (CustomLevel.Current.Tool != null)
        {
            return true;
        }

        TakeLife();
        if (Lives.CurrentLifeAmount > 0)
        {
            return true;
        }

        ServiceManager.GetService<PLPopupService>().OpenPopup<BuyLifePopup, BuyLifePopupData>(
            new() { LifeAmount = 1, Source = BuyLifePopupSource.BubbleGame });
        return false;
    }

    /// <summary>The player leaves before the end. That costs a life once there was a move. Who has won meanwhile stays.</summary>
    public static void Abandon()
    {
        if (ServiceManager.GetService<GameService>().IsAllButWon)
        {
            return;
        }

        if (Account.GetStartedLevel() != PlayerAccountService.NoLevel)
        {
            TakeLife();
        }

        GoHome();
    }

    public static void GoHome() => ServiceManager.GetService<PelorinSceneService>().LeaveLevel(LoadingType.SceneChangeGameOver);

    private static void TakeLife() => Account.SaveTogether(() =>
    {
        Account.RepeatTreatmentStep(Account.GetStartedLevel());
        Account.SetStartedLevel(PlayerAccountService.NoLevel);
        Lives.LoseOne();
    });
}
