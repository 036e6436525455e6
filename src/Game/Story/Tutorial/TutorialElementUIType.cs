/*
 * Kinds that TutorialService.GetHighlightableUIElement compares with the Type of the active
 * controls. Several controls may share a kind, and all that match are returned.
 */
namespace Pelorin.Tutorial;

/// <summary>Controls that a lesson can point at.</summary>
public enum TutorialElementUIType
{
    HammerBoosterButton = 0,
    ColorBangBoosterButton = 1,
    CrystallBallBoosterButton = 2,
    ColorBangSlider = 3,
    PlayButton = 4,
    ObjectivesStartPopup = 5,
    StartLevelButtonStartPopup = 6,
    TaskBoard = 7,
    StartCutsceneButton = 8,
    DynamiteStartPowerup = 9,
    CCCBStartPowerup = 10,
    ColorBangStartPowerup = 11,
}
