namespace Pelorin.UI.Popups;

/// <summary>In a level some popups show what the player owns above the board.</summary>
internal static class LevelInterface
{
    public static void ShowCurrencies(bool isShown)
    {
        if (ServiceManager.HasService<InterfaceService>())
        {
            ServiceManager.GetService<InterfaceService>().SwapUI(isShown);
        }
    }
}
