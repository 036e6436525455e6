namespace Vostrel.Services.Translation;

/// <summary>Section "Translation" of the settings.</summary>
public sealed class TranslationSettings
{
    /// <summary>The server that hands out texts. Empty: those that came with the game are used.</summary>
    public string Url { get; set; } = "";

    /// <summary>Where translators work; it hears of keys that have no text yet.</summary>
    public string ToolUrl { get; set; } = "";

    /// <summary>The game's name on both.</summary>
    public string ApiKey { get; set; } = "";

    public bool AllowCreatingMissingEntries { get; set; }
}
