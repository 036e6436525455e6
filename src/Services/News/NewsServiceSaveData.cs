namespace Vostrel.Services.News;

/// <summary>Which pictures lie on this machine, and when news were shown last.</summary>
public sealed class NewsServiceSaveData
{
    /// <summary>The names of pictures by their addresses.</summary>
    public List<KeyValuePair<string, string>> NewsImageHashes { get; set; } = [];

    /// <summary>The names of pictures by the moments, in UTC, from which nobody needs them.</summary>
    public List<KeyValuePair<DateTime, string>> NewsImageExpirationDate { get; set; } = [];

    /// <summary>A day of the player's calendar.</summary>
    public DateTime LastTimeOpened { get; set; }
}
