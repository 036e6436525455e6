/*
 * Carries the kind of news that picks the popup's texts.
 */
namespace Pelorin.UI.Popups;

public sealed record ContentFinishedPopupData(ContentProgressType ContentProgressType) : IPopupData;
