/*
 * TranslationTool writes these as JSON for the upload and, once a reply has come, puts Key and
 * Translation into the loaded sheet.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Translation;

/// <summary>A text for the translation tool.</summary>
public sealed class TranslationImportEntry
{
    [JsonPropertyName("keyName")]
    public string Key { get; init; } = "";

    [JsonPropertyName("languageId")]
    public int LanguageId { get; init; }

    [JsonPropertyName("translation")]
    public string Translation { get; init; } = "";

    [JsonPropertyName("doNotTranslate")]
    public bool DoNotTranslate { get; init; }
}
