namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What lies under a cell, or what the piece that starts there carries.</summary>
public enum SpecialCellType
{
    None = 0,
    Carpet = 1,
    FlowerShelf = 2,
    Multiplicator = 3,
    ConveyerBelt = 4,
    Padlock = 5,
    PadlockKey = 6,
}
