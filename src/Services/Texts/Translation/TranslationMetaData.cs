/*
 * Carries the date of the last change within a sheet; the loader compares it as plain text to tell
 * whether a cached sheet is current.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Translation;

/// <summary>When the texts were last changed on the server.</summary>
public sealed class TranslationMetaData
{
    /// <summary>
    /// No attribute names it in JSON, so renaming the property changes what is read.
    /// </summary>
    public TranslationModification? last_modified { get; set; }
}

public sealed class TranslationModification
{
    [JsonPropertyName("date")]
    public string Date { get; set; } = "";

    [JsonPropertyName("timezone")]
    public string Timezone { get; set; } = "";

    [JsonPropertyName("timezone_type")]
    public int TimezoneType { get; set; }
}
