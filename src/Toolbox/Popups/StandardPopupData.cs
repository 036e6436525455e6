namespace Pelorin.UI.Popups;

/// <summary>For a popup that always shows the same.</summary>
public sealed record StandardPopupData : IPopupData;
