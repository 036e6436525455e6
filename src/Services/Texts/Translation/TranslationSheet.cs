/*
 * Holds one language's texts in the form that the server sends and the cache stores.
 * LocalizationService looks keys up in it, and OwnTexts fills its gaps through Complete.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Translation;

/// <summary>All texts of one language by key, whatever the case of the key.</summary>
public sealed class TranslationSheet
{
    [JsonPropertyName("content")]
    [JsonConverter(typeof(TextsByKeyConverter))]
    public Dictionary<string, string> KeyTranslationDictionary { get; set; } = new(StringComparer.OrdinalIgnoreCase);

    [JsonPropertyName("meta")]
    public TranslationMetaData? MetaData { get; set; }

    [JsonPropertyName("language")]
    public string LanguageCode { get; set; } = "";

    [JsonIgnore]
    public bool HasTexts => KeyTranslationDictionary.Count > 0;

    [JsonIgnore]
    public string? LastChange => MetaData?.last_modified?.Date;

    /// <summary>Takes over what it lacks.</summary>
    public void Complete(TranslationSheet? other)
    {
        foreach (var (key, text) in other?.KeyTranslationDictionary ?? [])
        {
            // Texts already there win. A sheet may even be given itself: its keys all exist, so
            // nothing is added during the loop.
            KeyTranslationDictionary.TryAdd(key, text);
        }
    }
}
