/*
 * Converts between dates in code and whole seconds in JSON.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>Dates as whole seconds since 1970.</summary>
internal sealed class UnixSecondsConverter : JsonConverter<DateTime>
{
    /// <summary>
    /// The result is in UTC: 86400 gives midnight on 2 January 1970.
    /// </summary>
    public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        DateTime.UnixEpoch.AddSeconds(reader.GetInt64());

    /// <summary>
    /// Fractions are cut off, and a date of unspecified kind counts as local time.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteNumberValue((long)(value.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds);
}
