namespace Pelorin.Manager;

/// <summary>Covers the game while a scene is made ready.</summary>
public sealed class LoadingScreenService : Component, IService
{
    /// <summary>Nothing of the game can be seen any more. Who joins while the screen fades is told the next time.</summary>
    public event Action? EventLoadingScreenCompletlyActive;

    public event Action? EventLoadingScreenCompletlyHidden;

    /// <summary>From the moment in which the player begins to leave until the next scene is in sight.</summary>
    public static bool CoversGame => ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive;

    public PLLoadingScreen LoadingScreen { get; set; } = null!;

    public void OnAllRegistered()
    {
        LoadingScreen.AppVersion = $"Version: {VersionText.Number}";
        ServiceManager.GetService<LoadingService>().EventEverythingInitialized += ShowSupportId;
        ServiceManager.GetService<SaveLoadService>().EventLoadByTokenSuccess += _ => ShowSupportId();
    }

    public void ShowLoadingScreen() => LoadingScreen.ShowScreen(EventLoadingScreenCompletlyActive);

    public void HideLoadingScreen() => LoadingScreen.HideScreen(EventLoadingScreenCompletlyHidden);

    public void SetLoadingProgress(float progress) => LoadingScreen.Progress = progress;

    public void SetLoadingMessage(string message) => LoadingScreen.LoadingMessage = message;

    public void SetRandomLoadingMessage() => LoadingScreen.SetRandomMessage();

    private void ShowSupportId()
    {
        if (ServiceManager.GetService<SavegameService>().UserData?.SupportKey is { Length: > 0 } key)
        {
            LoadingScreen.SupportId = $"{LocaUtilities.GetTranslation("loading_support_id")}: {key}";
        }
    }
}
