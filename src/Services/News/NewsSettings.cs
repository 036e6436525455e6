namespace Vostrel.Services.News;

/// <summary>Section "News" of the settings.</summary>
public sealed class NewsSettings
{
    /// <summary>The server's address. Empty: the game brings its own along.</summary>
    public string Url { get; set; } = "";

    /// <summary>The game's number on that server.</summary>
    public int GameId { get; set; }

    /// <summary>Shared with the server; goes into the digest that each request carries.</summary>
    public string Secret { get; set; } = "";

    /// <summary>As a number.</summary>
    public ShowFrequency Frequency { get; set; }

    /// <summary>News come only when the game asks for them.</summary>
    public bool ManualDisplay { get; set; }

    /// <summary>The only scene in which news may open; empty for all.</summary>
    public string MainScene { get; set; } = "";
}
