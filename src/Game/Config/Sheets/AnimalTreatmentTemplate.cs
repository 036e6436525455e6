using Vostrel.Engine.Json;

namespace Pelorin.Config;

/// <summary>One animal that the player treats over several days, step by step.</summary>
public sealed class AnimalTreatmentTemplate : ConfigItem
{
    /// <summary>Days.</summary>
    public int Duration { get; set; }

    public string? StepsAsString { get; set; }

    public string? RewardIdentifiersAsString { get; set; }

    /// <summary>Days from the start of this treatment to the next.</summary>
    public int CooldownForNextTreatment { get; set; }

    /// <summary>The levels of each step.</summary>
    public List<List<int>> Steps => JsonText.Read<List<List<int>>>(StepsAsString ?? "[]") ?? [];

    public List<string> RewardIdentifiers => JsonText.Read<List<string>>(RewardIdentifiersAsString ?? "[]") ?? [];
}
