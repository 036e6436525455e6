namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// What a run of events shows. The screen takes from it when the run may begin, how fast its rings follow each other and
/// whether the player has to wait for its end; see the README of the board.
/// </summary>
public enum BoardStage : byte
{
    /// <summary>The board fills for the first time.</summary>
    FirstFill,

    /// <summary>A tapped group bursts.</summary>
    Pop,

    /// <summary>Pieces fall into the room below them.</summary>
    Fall,

    /// <summary>Generators let new pieces out.</summary>
    Produce,

    /// <summary>Keys have reached their padlocks.</summary>
    Unlock,

    /// <summary>Bones at the bottom leave the board.</summary>
    CollectBones,

    /// <summary>Belts carry their pieces one cell further.</summary>
    MoveBelts,

    /// <summary>New pieces drop in from above.</summary>
    Refill,

    /// <summary>Soap takes over a piece.</summary>
    SpreadSoap,

    /// <summary>One powerup flies into another.</summary>
    Combine,

    /// <summary>A powerup winds up.</summary>
    Trigger,

    /// <summary>Dynamite and colour bombs reach everything around them at once.</summary>
    Blast,

    /// <summary>A colour bang works its way outwards ring by ring.</summary>
    ColorWave,

    /// <summary>Brushes run along straight lines.</summary>
    PaintLines,

    /// <summary>Powerups take the place of pieces.</summary>
    PlacePowerups,

    /// <summary>Powerups earned by the score land one after the other.</summary>
    PlaceBonusPowerups,

    /// <summary>The hammer comes down.</summary>
    Hammer,

    /// <summary>The crystal ball changes colours behind its mist.</summary>
    ShuffleColors,

    /// <summary>Two neighbours trade places.</summary>
    TradePlaces,

    /// <summary>Bought turns clear the board from a piece outwards.</summary>
    ClearBoard,

    /// <summary>Something has been decided: a chain is over, an objective done, the level won or lost.</summary>
    Outcome,
}
