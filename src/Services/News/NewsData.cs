using System.Text.Json.Serialization;

namespace Vostrel.Services.News.Data;

/// <summary>One piece of news, as the server sends it.</summary>
public sealed class NewsData
{
    /// <summary>In seconds since 1970.</summary>
    [JsonPropertyName("start")]
    public int Start { get; set; }

    /// <summary>In seconds since 1970; 0 for news that don't grow old.</summary>
    [JsonPropertyName("end")]
    public int End { get; set; }

    [JsonPropertyName("heading")]
    public string HeaderText { get; set; } = "";

    [JsonPropertyName("text")]
    public string ContentText { get; set; } = "";

    /// <summary>What the link button opens; there is no button without one.</summary>
    [JsonPropertyName("url")]
    public string? Url { get; set; }

    [JsonPropertyName("url_text")]
    public string UrlText { get; set; } = "";

    /// <summary>The address of the picture; empty for none.</summary>
    [JsonPropertyName("img_path")]
    public string ImagePath { get; set; } = "";

    /// <summary>Once it has come.</summary>
    [JsonIgnore]
    public Sprite? Sprite { get; set; }

    [JsonIgnore]
    public DateTime EndDate => DateTime.UnixEpoch.AddSeconds(End);
}

public sealed class NewsResponseData
{
    [JsonPropertyName("items")]
    [JsonConverter(typeof(GoodItems<NewsData>))]
    public List<NewsData> News { get; set; } = [];
}
