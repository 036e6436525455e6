namespace Pelorin.UI;

/// <summary>
/// Leads to what the makers' web platform says about the player's data. After a tap it is off until the platform has
/// answered, unless the address came before.
/// </summary>
public sealed class VostrelDataPrivacyButton : Button
{
    private string? prefetchedUrl;

    /// <summary>The player is away, reading it.</summary>
    public bool UrlOpened { get; private set; }

    public void OnUrlPrefetched(string url) => prefetchedUrl = url;

    public void OpenUrl(string url)
    {
        Log.Info($"Received data privacy URL: {url}");
        Interactable = true;
        UrlOpened = Runtime.Platform.Browser.Open(url);
    }

    public void OnFailure(string reason)
    {
        Interactable = true;
        Log.Warning($"Failed to get data privacy url: {reason}");
    }

    protected override void OnClicked() => OpenDataPrivacyUrl();

    protected override void FocusGained() => UrlOpened = false;

    private void OpenDataPrivacyUrl()
    {
        if (prefetchedUrl != null)
        {
            OpenUrl(prefetchedUrl);
        }
        else
        {
            Interactable = false;
        }
    }
}
