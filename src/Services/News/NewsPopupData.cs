namespace Vostrel.Services.News.UI;

/// <summary>One piece of news, as a popup shows it.</summary>
public sealed class NewsPopupData : BasePopupData
{
    /// <summary>None for news without a picture, and where it has not come yet.</summary>
    public Sprite? Sprite { get; init; }

    /// <summary>There is no link button without one.</summary>
    public string? Url { get; init; }

    /// <summary>What stands on the link button.</summary>
    public string UrlIdentifier { get; init; } = "";

    public Action<NewsPopupData>? DelegateOpenNewsUrl { get; init; }
}
