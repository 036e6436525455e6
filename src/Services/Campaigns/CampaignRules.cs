namespace Vostrel.FullscreenPopups;

/// <summary>Who sees which campaign, and when.</summary>
internal static class CampaignRules
{
    private static readonly string[] OtherStores = ["browser", "amazon", "standalone", "ios", "huawei", "windows", "kongregate"];

    public static bool IsRunning(PaymentEventRawData campaign, DateTimeOffset now)
    {
        var seconds = now.ToUnixTimeSeconds();
        return campaign.Start <= seconds && !(EndOf(campaign) < seconds);
    }

    /// <summary>In seconds since 1970; none for a campaign that runs until the server takes it back.</summary>
    public static long? EndOf(PaymentEventRawData campaign) =>
        campaign.End != -1 ? campaign.End : campaign.CampaignEndDate > 0 ? campaign.CampaignEndDate : null;

    public static bool IsUnderstood(PaymentEventRawData campaign, string language) =>
        campaign.Language.Equals(language, StringComparison.OrdinalIgnoreCase) && !OtherStores.Contains(campaign.Store);

    public static bool IsFor(PaymentEventRawData campaign, PaymentEventsRequiredData player) =>
        (campaign.ShowAfterRegistrationDate <= 0 || MomentOf(campaign.ShowAfterRegistrationDate) <= player.RegistrationDate)
        && (campaign.MinUserLevel == -1 || campaign.MinUserLevel <= player.UserLevel)
        && (campaign.MaxUserLevel == -1 || campaign.MaxUserLevel >= player.UserLevel)
        && (!campaign.ShowOnlyForPremiumUser || player.PremiumUser)
        && (campaign.UserRef.Length == 0 || campaign.UserRef == player.Referrer);

    /// <summary>A server may send any number: those that no calendar has are the last moment of all.</summary>
    public static DateTime MomentOf(long seconds) =>
        seconds >= 0 && seconds < DateTimeOffset.MaxValue.ToUnixTimeSeconds() ? DateTime.UnixEpoch.AddSeconds(seconds) : DateTime.MaxValue;
}
