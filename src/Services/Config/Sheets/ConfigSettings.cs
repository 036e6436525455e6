namespace Vostrel.Modules.Configuration;

/// <summary>Section "Config" of the settings.</summary>
public sealed class ConfigSettings
{
    /// <summary>The server that hands out sheets. Empty: those that came with the game are used.</summary>
    public string Url { get; set; } = "";

    /// <summary>The game's name on that server.</summary>
    public string ApiKey { get; set; } = "";

    /// <summary>Only sheets made for this very release of the game.</summary>
    public bool ForceVersionMatch { get; set; }

    /// <summary>Also sheets that are not out yet.</summary>
    public bool DevelopMode { get; set; }

    /// <summary>Letters that hide the sheets on the player's disk. With others, those there are fetched anew.</summary>
    public string Mask { get; set; } = "";

    /// <summary>A folder with sheets that take the place of all others, for those who work on them.</summary>
    public string AlternativeConfigs { get; set; } = "";
}
