/*
 * Names the kinds of piece; a new kind has none of the shared traits until BubbleTypeTraits lists
 * it.
 */
namespace Pelorin.BubbleMinigame.Rules;

public enum BubbleType
{
    Nothing = 0,
    Normal = 1,
    Blocker = 2,
    Dynamite = 3,
    ColorBang = 4,
    CrossColorChanger = 5,
    ColorBomb = 6,
    Bone = 7,
    IceBlocker = 8,
    CrystalBlocker = 9,
    DiamondBlocker = 10,
    SoapBubble = 11,
    FlowerPot = 12,
    Generator = 13,
    PadlockBlocker = 14,
    ClosedFlower = 15,
}
