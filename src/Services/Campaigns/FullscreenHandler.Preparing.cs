/*
 * Turns the server's list of campaigns into data for popups and then loads their pictures. Prepare
 * must run first: it fills rawEvents with what the server sent and preparedEvents with those that
 * are running and understood, both by id. LoadPictures goes through the prepared ones, looks up
 * their raw data for the addresses, and leaves the outcome in hasAllPictures.
 */
using System.Collections;

namespace Vostrel.FullscreenPopups;

public sealed partial class FullscreenHandler
{
    private static readonly TimeSpan PictureLife = TimeSpan.FromDays(7);

    private bool hasAllPictures;

    private void Prepare(FullscreenListResponse reply)
    {
        rawEvents.Clear();
        preparedEvents.Clear();
        foreach (var campaign in reply.List)
        {
            // The order matters: a campaign is noted as raw even if it fails the later checks. Of
            // two with the same id the first wins, and the second is skipped even if the first
            // isn't running.
            if (rawEvents.TryAdd(campaign.Id, campaign)
                && CampaignRules.IsRunning(campaign, Now)
                && CampaignRules.IsUnderstood(campaign, Language))
            {
                preparedEvents.Add(campaign.Id, Prepare(campaign, reply.TranslationKeys));
            }
        }
    }

    private static PaymentEventData Prepare(PaymentEventRawData campaign, Dictionary<string, string> texts)
    {
        // With End at -1 and no CampaignEndDate above zero there is no end, and so no text about
        // it either.
        DateTime? end = CampaignRules.EndOf(campaign) is { } seconds
            ? TimeZoneInfo.ConvertTimeFromUtc(CampaignRules.MomentOf(seconds), Runtime.Platform.Device.Clock.LocalTimeZone)
            : null;
        // An external link overrules the button target that the server names, and only then does
        // the button get a text.
        var isLink = campaign.ExternalLink.Length > 0;
        return new()
        {
            EventId = campaign.Id,
            EventEndDate = end,
            IntervalInSeconds = campaign.Interval,
            ForceConfirmation = campaign.ForceConfirmation,
            Header = campaign.Header,
            Message = campaign.Message,
            PaymentEventIdentifier = campaign.PaymentEventIdentifier,
            ButtonTarget = isLink ? ButtonTarget.open_url : Enum.TryParse<ButtonTarget>(campaign.ButtonTarget, ignoreCase: true, out var target) ? target : ButtonTarget.none,
            ShopUrl = campaign.ExternalLink,
            ButtonText = isLink ? texts.GetValueOrDefault("fullscreenpopup_button_text", "") : "",
            BackgroundColor = HtmlColor.Read(campaign.BackgroundColor),
            ShowTimer = campaign.ShowTimer && !campaign.ShowDate,
            TranslatedText = end is { } day ? CampaignTexts.Write(campaign, day, texts) : "",
        };
    }

    /// <summary>One picture that can't be had keeps all campaigns from being shown on this visit.</summary>
    private IEnumerator LoadPictures()
    {
        // All pictures are requested before the first is waited for.
        var downloads = new List<(WebPicture Picture, string Address, Action<Texture> Show)>();
        foreach (var prepared in preparedEvents.Values)
        {
            var campaign = rawEvents[prepared.EventId];
            if (!confirmed.Contains(campaign))
            {
                Load(campaign.BackgroundImageURL, picture => prepared.BackgroundTexture = picture);
                Load(campaign.ButtonImageURL, picture => prepared.ButtonTexture = picture);
                Load(campaign.EventIconPath, picture => prepared.EventIcon = picture);
            }
        }

        // Stays true if there is nothing to load; a single failure below turns it false.
        hasAllPictures = true;
        foreach (var (download, address, show) in downloads)
        {
            using var picture = download;
            yield return picture;
            if (picture.Texture is { } texture)
            {
                if (picture.WasFetched)
                {
                    // Only fetched pictures are stored, with seven days to live from now. Those
                    // from the cache keep their date, so they do run out.
                    cache.AddToCache(address, picture.File, Now.UtcDateTime + PictureLife, overwrite: true);
                }

                show(texture);
            }
            else
            {
                // The loop goes on, so that the remaining pictures still reach the cache.
                hasAllPictures = false;
                Log.Warning($"The picture of a campaign is missing: {picture.FailureText}");
            }
        }

        void Load(string address, Action<Texture> show)
        {
            // An address that is no web page, or ends in a slash, names no picture. It is passed
            // over and doesn't count as a failure.
            if (Browser.IsWebPage(address) && !address.EndsWith('/'))
            {
                downloads.Add((Runtime.Platform.Web.FetchPicture(address, cache.Read(address)), address, show));
            }
        }
    }
}
