/*
 * Numbers the belt shapes in three runs of six, because Target computes a belt's direction from
 * the number alone.
 */
namespace Pelorin.BubbleMinigame.Rules;

public enum ConveyorBeltType
{
    StraightTop = 0,
    StraightTopRight = 1,
    StraightBottomRight = 2,
    StraightBottom = 3,
    StraightBottomLeft = 4,
    StraightTopLeft = 5,
    /// <summary>
    /// 6 gives (6 + 2) % 6 = 2, the direction of StraightBottomRight.
    /// </summary>
    CurvedTop = 6,
    CurvedTopRight = 7,
    CurvedBottomRight = 8,
    CurvedBottom = 9,
    CurvedBottomLeft = 10,
    CurvedTopLeft = 11,
    CurvedTopCCW = 12,
    CurvedTopRightCCW = 13,
    CurvedBottomRightCCW = 14,
    CurvedBottomCCW = 15,
    CurvedBottomLeftCCW = 16,
    CurvedTopLeftCCW = 17,
}
