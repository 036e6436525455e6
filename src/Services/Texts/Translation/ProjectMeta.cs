/*
 * Holds a project's languages; setting them drops null entries, so Find, which compares codes in
 * exact case, never meets one.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Translation;

/// <summary>What there is to choose from.</summary>
public sealed class ProjectMeta
{
    [JsonPropertyName("languages")]
    public Language[] Languages { get; set => field = [.. value.OfType<Language>()]; } = [];

    public Language? Find(string code) => Array.Find(Languages, language => language.Code == code);
}
