/*
 * Tells the kinds of tools in the level editor apart: an IGridTool names its kind through Type,
 * and the numbers are written out so that reordering leaves them alone.
 */
namespace Pelorin.LevelEditor;

public enum GridToolTypes
{
    GridEnabler = 0,
    GridDisabler = 1,
    RandomBubble = 2,
    NoBubble = 3,
    BubbleColor = 4,
    CrossColorChanger = 5,
    ColorBomb = 6,
    ColorBang = 7,
    Dynamite = 8,
    Blocker = 9,
    IceBlocker = 10,
    DiamondBlocker = 11,
    GridCarpet = 12,
    GridFlowerShelf = 13,
    GridMultiplicator = 14,
    GridConveyerBelt = 15,
    SoapBubble = 16,
    Bone = 17,
    Generator = 18,
    GridPadlock = 19,
    GridKey = 20,
    ClosedFlower = 21,
}
