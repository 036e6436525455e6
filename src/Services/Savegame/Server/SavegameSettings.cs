namespace Vostrel.Services.Savegame;

/// <summary>Section "Savegame" of the settings.</summary>
public sealed class SavegameSettings
{
    /// <summary>The server's address. Empty: the game brings its own along.</summary>
    public string LiveUrl { get; set; } = "";

    public string DevUrl { get; set; } = "";

    public string ApiKeyLive { get; set; } = "";

    public string ApiKeyDev { get; set; } = "";

    public string ApiVersion { get; set; } = "";

    /// <summary>Known to the server too; goes into every signature.</summary>
    public string SignatureSalt { get; set; } = "";

    /// <summary>What is saved on the server wins over this machine's copy, also when it is older.</summary>
    public bool CloudLoadOnly { get; set; }
}
