namespace Pelorin.PelorinConfig;

/// <summary>A thread of the story with a bar of its own, which brings a reward every few steps.</summary>
public sealed class StorylinesTemplate : ConfigItem
{
    private static readonly Color Mistake = new(1, 0, 1);

    /// <summary>Steps to each reward.</summary>
    public int RewardInterval { get; set; } = 5;

    public string[] RewardPackageIdentifier { get; set; } = [];

    /// <summary>Names its icons, its colours and its title.</summary>
    public string ArtKey { get; set; } = "";

    public string LootboxTypeString { get; set; } = "BoosterBox";

    /// <summary>Texts that name no colour give one that nobody overlooks.</summary>
    public static Color ColorFromHtmlString(string text) => HtmlColor.Read(text) ?? Mistake;
}
