using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>An animal that the player treats over several days, step by step.</summary>
public sealed class AnimalTreatmentTemplate : ConfigItem
{
    private ParsedList<int[]> steps;
    private ParsedList<string> rewardIdentifiers;

    /// <summary>Days.</summary>
    public int Duration { get; set; }

    [HoldsJson(typeof(int[][]))]
    public string StepsAsString { get; set; } = "";

    [HoldsJson(typeof(string[]))]
    public string RewardIdentifiersAsString { get; set; } = "";

    /// <summary>Days from the start of this treatment to the next.</summary>
    public int CooldownForNextTreatment { get; set; }

    /// <summary>The levels of each step.</summary>
    [JsonIgnore]
    public IReadOnlyList<IReadOnlyList<int>> Steps => steps.Of(StepsAsString);

    /// <summary>The package that each step brings.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> RewardIdentifiers => rewardIdentifiers.Of(RewardIdentifiersAsString);

    /// <summary>Each step has levels, and a present.</summary>
    [JsonIgnore]
    public bool CanBeTreated => Steps.Count > 0 && Steps.All(levels => levels is { Count: > 0 }) && Steps.Count <= RewardIdentifiers.Count;
}
