namespace Pelorin.Manager.Popup;

/// <summary>How one opening of a popup differs from the usual.</summary>
public readonly record struct PopupOverrides
{
    /// <summary>Shown also where the loading screen or a fade covers everything else.</summary>
    public bool OverBlackScreen { get; init; }
}
