namespace Vostrel.FullscreenPopups;

/// <summary>Section "PaymentEvents" of the settings.</summary>
public sealed class PaymentEventSettings
{
    /// <summary>The server's address. Empty: the game brings its own along.</summary>
    public string LiveUrl { get; set; } = "";

    public string DevUrl { get; set; } = "";

    public string ApiKey { get; set; } = "";
}
