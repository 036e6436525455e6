namespace Vostrel.Services.Adjust;

/// <summary>Section "Attribution" of the settings: who wants to know which advertisement brings players who stay.</summary>
public sealed class AdjustSettings
{
    /// <summary>Empty: nobody.</summary>
    public string Url { get; set; } = "";

    public string AppToken { get; set; } = "";

    /// <summary>The makers' number of the game; 0 for none.</summary>
    public int PortalGameId { get; set; }

    /// <summary>As many wait for the player's consent, or for the server.</summary>
    public int BufferedMessagesLimit { get; set; } = 50;

    public string LevelAchievedEventToken { get; set; } = "";

    public string PurchaseEventToken { get; set; } = "";

    public string TutorialCompletedEventToken { get; set; } = "";

    public string Level5EventToken { get; set; } = "p3xj8m";

    public string Level10EventToken { get; set; } = "k7tw2r";
}
