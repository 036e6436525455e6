namespace Pelorin.UI.Popups;

public sealed class ErrorPopupData : IPopupData
{
    /// <summary>Told where there is no text for the player.</summary>
    public ExceptionMessage? ExceptionMessage { get; set; }

    /// <summary>May hold a link, written as on a web page. Whatever its target, it leads to the support.</summary>
    public string? DisplayText { get; set; }
}
