using System.Globalization;
using System.Text.Json.Serialization;

namespace Vostrel.Services.Configuration;

/// <summary>A date the way the content servers write it: "2024-03-05 14:22:10.000000".</summary>
public sealed class ServerDate
{
    [JsonPropertyName("date")]
    public string Date { get; set; } = "";

    [JsonPropertyName("timezone_type")]
    public int TimezoneType { get; set; }

    [JsonPropertyName("timezone")]
    public string Timezone { get; set; } = "";

    /// <summary>Ends the address of what was changed then, so that nothing on the way answers with an older copy. None if it is no date.</summary>
    [JsonIgnore]
    public string? Stamp =>
        DateTime.TryParse(Date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal, out var date)
            ? $"${(long)(date - DateTime.UnixEpoch).TotalSeconds}"
            : null;
}
