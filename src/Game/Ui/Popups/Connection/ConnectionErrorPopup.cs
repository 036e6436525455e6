namespace Pelorin.UI.Popups;

/// <summary>Tells why the server can't be reached, and closes by itself once it can.</summary>
public sealed class ConnectionErrorPopup : PopupBase;
