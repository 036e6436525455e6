/*
 * Names the boosters by number, with None as the default value.
 */
namespace Pelorin.BubbleMinigame.Rules;

public enum BoosterType
{
    None = 0,
    Hammer = 1,
    ColorBang = 2,
    CrystalBall = 3,
}
