using Vostrel.Modules.PopupModule;

namespace Pelorin.UI.Popups;

public sealed record ContentFinishedPopupData(ContentProgressType ContentProgressType) : IPopupData;
