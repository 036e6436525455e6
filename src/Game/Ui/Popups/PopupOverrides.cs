namespace Pelorin.Manager.Popup;

/// <summary>How one opening of a popup differs from the usual.</summary>
public readonly record struct PopupOverrides;
