namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What has happened. The README of the board tells what each kind fills in and how to show it.</summary>
public enum BoardEventKind : byte
{
    Spawned,
    Produced,
    Appeared,
    Fell,
    Carried,
    Traded,
    Changed,
    Hit,
    Removed,
    IconChanged,

    FlowerOpened,
    FlowerClosed,
    PotTurned,
    ShelfCleared,
    SoapSpread,
    CarpetLaid,
    BeltsMoved,
    KeyGiven,
    KeyFlew,

    GroupTapped,
    GroupScored,
    PieceScored,
    ColorCleared,
    FieldCleared,
    ColorVanished,
    BonusPowerupsEarned,
    CoinEarned,

    PowerupsCombined,
    PowerupTriggered,
    BrushMoved,
    ChainStarted,
    ChainEnded,
    PowerupFinished,

    Collected,
    ObjectiveFinished,
    ObjectivesDone,

    ClearingStarted,
    RefillDetected,
    RefillCounted,
    GameOver,
    PhaseBegan,
}
