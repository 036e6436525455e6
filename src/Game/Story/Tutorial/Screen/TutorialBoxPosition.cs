/*
 * Names the heights at which TutorialBox.SetPos can anchor the speech box.
 */
namespace Pelorin.UI.Tutorial;

public enum TutorialBoxPosition
{
    Top = 0,
    Middle = 1,
    Bottom = 2,
}
