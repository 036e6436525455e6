using System.Text.Json.Serialization;

namespace Vostrel.Services.Translation;

/// <summary>A language that the game is translated into.</summary>
public sealed class Language
{
    private readonly string code = "";

    [JsonPropertyName("id")]
    public int Id { get; init; } = -1;

    /// <summary>Two small letters. Servers have ways of their own to write some of them.</summary>
    [JsonPropertyName("code")]
    public string Code
    {
        get => code;
        init => code = value switch { "cz" => "cs", "gr" => "el", "se" => "sv", _ => value };
    }

    [JsonIgnore]
    public IReadOnlyList<DeviceLanguage> DeviceLanguages => LanguageHelper.LanguagesWith(Code);
}
