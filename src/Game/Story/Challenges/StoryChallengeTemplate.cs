using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>A part of the story that brings a reward when it is played in time.</summary>
public sealed class StoryChallengeTemplate : ConfigItem
{
    private ParsedList<int> cutsceneIds;

    [HoldsJson(typeof(int[]))]
    public string CutsceneIdsString { get; set; } = "";

    /// <summary>Minutes.</summary>
    public int Duration { get; set; }

    public string ImageName { get; set; } = "";

    public string NpcExpression { get; set; } = "";

    public string RewardIdentifier { get; set; } = "";

    /// <summary>The first one offers the challenge, the last one wins it.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> CutsceneIds => cutsceneIds.Of(CutsceneIdsString);

    [JsonIgnore]
    public TimeSpan DurationTimeSpan => TimeSpan.FromMinutes(Duration);
}
