using Pelorin.BubbleMinigame.Rules;
using Vostrel.Modules.PopupModule;

namespace Pelorin.UI.Popups;

public sealed class TutorialPopupData : IPopupData
{
    public TutorialPopupConfig TutorialData { get; set; }
}
