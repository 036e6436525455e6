namespace Pelorin.PelorinConfig;

/// <summary>Where a character of that name stands about while the story is between two cutscenes.</summary>
public sealed class RestrictedCharacterTemplate : ConfigItem
{
    /// <summary>The first cutscene.</summary>
    public int FromId { get; set; }

    /// <summary>The last cutscene.</summary>
    public int ToId { get; set; }

    public int[] TargetWaypoints { get; set; } = [];

    public string[] PreferredIdles { get; set; } = [];

    /// <summary>Degrees; -1 for any.</summary>
    public int PreferredDirection { get; set; } = -1;
}
