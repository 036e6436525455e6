using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>A season: some weeks in which points open ranks with rewards.</summary>
public sealed class SeasonpassTemplate : ConfigItem
{
    [JsonConverter(typeof(UnixSecondsConverter))]
    public DateTime Start { get; set; }

    public int DurationDays { get; set; }

    /// <summary>Points for each rank.</summary>
    public int[] Ranks { get; set; } = [];

    /// <summary>The number of the reward at each rank; 0 or less for none.</summary>
    public int[] FreeRewards { get; set; } = [];

    public int[] PremiumRewards { get; set; } = [];

    [JsonIgnore]
    public DateTime End => Start.AddDays(DurationDays);
}
