namespace Vostrel.Services.SdkConsent;

/// <summary>When the player is asked.</summary>
public sealed partial class SDKConsentService
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>Whether somebody still waits for an answer.</summary>
    public bool AndroidPopupNeedsToBeDisplayed() => !answers.WasAsked || ConfigHasChanged();

    /// <summary>Asks if there is something to ask, and says whether it does.</summary>
    public bool CheckUserConsent()
    {
        if (GetSDKsInProject().Count == 0 && !ShouldCheckAge)
        {
            ServiceLogger.Log(this, "No SDKs/Plugins where configured");
            return false;
        }

        var needsConsent = AndroidPopupNeedsToBeDisplayed();
        if (!needsConsent && !ShouldCheckAge)
        {
            ServiceLogger.Log(this, "User was already asked for permissions and config has not been changed");
            return false;
        }

        Open(new(NeedsConsent: needsConsent));
        return true;
    }

    public void ShowConsentPopup() => Open(new(NeedsConsent: true));

    /// <summary>Goes straight to the single switches, some of them marked.</summary>
    public void ShowAndroidPopupWithHighlight(IReadOnlyList<SDKIdentifier> sdksToHighlight) =>
        Open(new(NeedsConsent: true, sdksToHighlight));

    internal void Store(IEnumerable<(SDKIdentifier Identifier, bool IsAllowed)> choices)
    {
        foreach (var (identifier, isAllowed) in choices)
        {
            SetUserHasAllowedToTrack(identifier, isAllowed);
        }

        answers.WasAsked = true;
        answers.Keep();
    }

    internal void OnPopupClosed()
    {
        IsInitialized = true;
        EventPopupClosed?.Invoke();
    }

    /// <summary>A newer game may carry more of them.</summary>
    private bool ConfigHasChanged() => GetSDKsInProject().Exists(identifier => !answers.Has(identifier));

    private static void Open(SDKPopupData data) => Popups.OpenPopup<SDKAndroidDefaultPopup, SDKPopupData>(data);
}
