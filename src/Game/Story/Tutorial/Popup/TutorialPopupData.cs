/*
 * Carries a TutorialPopupConfig to a popup as its IPopupData, without logic of its own.
 */
namespace Pelorin.UI.Popups;

public sealed class TutorialPopupData : IPopupData
{
    public TutorialPopupConfig TutorialData { get; set; }
}
