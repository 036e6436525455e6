namespace Vostrel.Services.SdkConsent;

/// <param name="NeedsConsent">Otherwise only the player's age is missing, and the popup goes as soon as it is known.</param>
/// <param name="SdksToHighlight">Opens the list of all switches and marks these.</param>
public sealed record SDKPopupData(bool NeedsConsent, IReadOnlyList<SDKIdentifier>? SdksToHighlight = null) : IPopupData;
