/*
 * Remembers confirmed campaign ids in one preference text, read once at construction and rewritten
 * with each new id.
 */
namespace Vostrel.FullscreenPopups;

/// <summary>Campaigns that the player has confirmed on this machine, and never sees again.</summary>
internal sealed class ConfirmedCampaigns(Preferences preferences)
{
    private const string Key = "ConfirmedPaymentEvents";
    private const char Separator = '|';

    private readonly List<string> ids = [.. preferences.GetText(Key).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>
    /// A campaign that needs no confirmation is never counted as confirmed, even if its id is
    /// stored.
    /// </summary>
    public bool Contains(PaymentEventRawData campaign) => campaign.ForceConfirmation && ids.Contains(campaign.Id);

    public void Add(PaymentEventRawData campaign)
    {
        if (campaign.ForceConfirmation && !ids.Contains(campaign.Id))
        {
            ids.Add(campaign.Id);
            // Ids "a" and "b" become "a|b|"; reading drops the empty piece at the end.
            preferences.SetText(Key, string.Concat(ids.Select(id => id + Separator)));
            preferences.Flush();
        }
    }
}
