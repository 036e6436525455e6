namespace Pelorin.UI.Popups;

/// <summary>A component on a popup, or below it, that follows what the popup does.</summary>
public interface IPopupHandler;
