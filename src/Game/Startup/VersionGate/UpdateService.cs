using System.Collections;

namespace Pelorin.Manager;

/// <summary>Holds a game that is too old for its servers in the loading screen, with the way to a new one.</summary>
public sealed partial class UpdateService : IInitializeableService
{
    /// <summary>Never, so that it looks again in every pass.</summary>
    public bool IsInitialized => false;

    public float Progress => 1;

    public string InitializeMessage => "Checking Version";

    public int Priority => -1991;

    private static Version Own => new(Runtime.Current.Platform.Program.Version);

    private static Version Required =>
        new(ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().RequiredVersion);

    public bool IsCorrectVersion() => Own >= Required;

    public IEnumerator Initialize()
    {
        ServiceLogger.Log(this, $"GameVersion:{Own} | Required:{Required}");
        if (IsCorrectVersion())
        {
            yield break;
        }

        // The player may just be asked whether to close the game, and only one question is there at a time.
        var popups = ServiceManager.GetService<PLPopupService>();
        yield return Wait.While(popups.IsOpenOrPending<AllowCancelPopup>);
        popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
        {
            HeaderText = LocaUtilities.GetTranslation("popup_update_title"),
            ContentText = LocaUtilities.GetTranslation("popup_update_text"),
            AllowText = LocaUtilities.GetTranslation("popup_update_open_store"),
            AllowAction = OpenStore,
            DogHeadType = DogHeadType.Sad,
            CanClose = false,
        });
        yield return Wait.While(() => true);
    }

    public void OpenStore()
    {
        var platform = Runtime.Current.Platform;
        platform.Browser.Open(GameSettings.Current.StoreLinkPrefix + platform.Program.Identifier);
    }
}
