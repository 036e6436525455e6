namespace Pelorin.Manager;

/// <summary>Section "Analytics" of the settings.</summary>
internal sealed class AnalyticsSettings
{
    /// <summary>Where it goes what players do who allow it. Empty: nowhere.</summary>
    public string Url { get; set; } = "";
}
