namespace Pelorin.PelorinConfig;

/// <summary>A lesson, on the board or in the clinic.</summary>
public sealed class TutorialStepsTemplate : ConfigItem
{
    public TutorialElement[] TutorialElementConfig { get; set; } = [];

    public string Identifier { get; set; } = "";

    /// <summary>How full the meter of the colour bang is when the lesson begins.</summary>
    public int ColorBangSliderValue { get; set; }

    /// <summary>Boosters that cost nothing during the lesson.</summary>
    public BoosterType[] InfiniteBoosterUse { get; set; } = [];

    /// <summary>The level that must have been won last; -1 for any.</summary>
    public int LevelId { get; set; } = -1;

    /// <summary>The cutscene that must have been played last; -1 for none.</summary>
    public int CutsceneId { get; set; } = -1;
}
