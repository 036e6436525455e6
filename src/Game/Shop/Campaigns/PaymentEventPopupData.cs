/*
 * Carries the campaign and the button text already chosen for it.
 */
namespace Vostrel.FullscreenPopups;

public sealed record PaymentEventPopupData(PaymentEventData EventData, string ButtonText) : IPopupData;
