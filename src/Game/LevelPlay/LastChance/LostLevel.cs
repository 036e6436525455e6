namespace Pelorin.UI.Popups;

/// <summary>The player has declined to go on in a lost level, whichever popup asked last.</summary>
internal static class LostLevel
{
    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    /// <summary>Costs a life. Who has none left can buy one.</summary>
    /// <returns>Whether the player is to go home.</returns>
    public static bool Accept()
    {
        if (CustomLevel.Current.Tool != null)
        {
            return true;
        }

        ServiceManager.GetService<PlayerAccountService>().SetStartedLevel(PlayerAccountService.NoLevel);
        Lives.LoseOne();
        if (Lives.CurrentLifeAmount > 0)
        {
            return true;
        }

        ServiceManager.GetService<PLPopupService>().OpenPopup<BuyLifePopup, BuyLifePopupData>(
            new() { LifeAmount = 1, Source = BuyLifePopupSource.BubbleGame });
        return false;
    }

    public static void GoHome() => ServiceManager.GetService<PelorinSceneService>().LeaveLevel(LoadingType.SceneChangeGameOver);
}
