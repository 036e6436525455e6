namespace Pelorin.UI;

/// <summary>The pages on which the makers of the game listen to its players.</summary>
public static class SupportSite
{
    private static string Home =>
        GameSettings.Current.SupportUrl + LanguageService.SystemLanguage.GetLanguageCode().ToLowerInvariant();

    public static void OpenReport()
    {
        var player = ServiceManager.GetService<SavegameService>().UserData.SupportKey ?? "";
        Open($"{Home}/reports/{Bootstrap.GameId}?user={Uri.EscapeDataString(player)}");
    }

    public static void OpenFeedback() => Open($"{Home}/app_feedback/{Bootstrap.GameId}");

    private static void Open(string address) => Runtime.Current.Platform.Browser.Open(address);
}
