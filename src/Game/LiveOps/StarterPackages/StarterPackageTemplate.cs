namespace Pelorin.PelorinConfig;

/// <summary>A cheap package for new players.</summary>
public sealed class StarterPackageTemplate : ConfigItem
{
    public string StarterPackageId { get; set; } = "";

    public string StarterPackageFollowupId { get; set; } = "";

    /// <summary>What is sold.</summary>
    public string PackageId { get; set; } = "";

    public float DiscountInPercent { get; set; }

    public bool IsPreviousNotBoughtOffer { get; set; }
}
