/*
 * Keeps the campaigns for fullscreen popups up to date and picks those a player may see. Started
 * sets up the helpers and then runs Fetch, which RefreshEventData can run again later. Fetch sends
 * two requests through Ask, the second built from the answer to the first, then prepares the
 * campaigns and loads their pictures. GetRunningEvents works only on what is held in memory: it
 * filters the prepared campaigns by their raw counterparts and gives an empty list during
 * maintenance.
 */
using System.Collections;

namespace Vostrel.FullscreenPopups;

/// <summary>Knows the campaigns that run now, with all their pictures.</summary>
public sealed partial class FullscreenHandler : Component
{
    /// <summary>Between two fetches.</summary>
    private const double FloodSeconds = 300;

    private readonly Dictionary<string, PaymentEventRawData> rawEvents = [];
    /// <summary>
    /// Each EventId in here must also be a key of rawEvents, because GetRunningEvents looks the raw
    /// campaign up by index, which throws on a missing key.
    /// </summary>
    private readonly Dictionary<string, PaymentEventData> preparedEvents = [];
    private ConfirmedCampaigns confirmed = null!;
    private WebRequestSender sender = null!;
    private TextureCache cache = null!;
    private DateTime? readySince;
    private bool inMaintenance;

    public event Action? EventReadyToUse;

    public event Action<int, ErrorResponseData?>? EventRequestFailed;

    public event Action? EventInMaintenance;

    public string Url { get; init; } = "";

    /// <summary>
    /// Trimmed because it goes into the routes of both requests as it is, where a stray space or
    /// line break would become part of the address.
    /// </summary>
    public string ApiKey { get; init => field = value.Trim(); } = "";

    /// <summary>All campaigns are there, and all their pictures. From then on it stays so.</summary>
    public bool ReadyToUse => readySince != null;

    private static string Language => LanguageService.SystemLanguage.GetLanguageCode();

    private static DateTimeOffset Now => Runtime.Platform.Device.Clock.GetLocalNow();

    /// <summary>Fetches everything anew.</summary>
    /// <param name="done">Hears whether it has worked.</param>
    public void RefreshEventData(Action<bool> done)
    {
        // Before the first complete fetch readySince is null, which makes the comparison false, so
        // a retry after a failed start is let through at once.
        if (readySince?.AddSeconds(FloodSeconds) > Now.DateTime)
        {
            Log.Warning("Campaigns are not fetched more often than every five minutes.");
            done(false);
            return;
        }

        Run(Fetch(done));
    }

    public void PopupConfirmed(string eventId)
    {
        if (rawEvents.TryGetValue(eventId, out var campaign))
        {
            confirmed.Add(campaign);
        }
    }

    /// <summary>Those that are meant for this player, in the server's order; always the same objects.</summary>
    public List<PaymentEventData> GetRunningEvents(PaymentEventsRequiredData player) => inMaintenance
        ? []
        : preparedEvents.Values.Where(prepared => IsFor(rawEvents[prepared.EventId], player)).ToList();

    /// <summary>Everything that the server has sent.</summary>
    public List<PaymentEventRawData> GetRawData() => [.. rawEvents.Values];

    /// <summary>Pictures are fetched anew next time.</summary>
    public void InvalidateCache() => cache.ClearCache();

    protected override void Started()
    {
        confirmed = new(Runtime.Platform.Preferences);
        // Leaves exactly one slash, whether Url ends with none or several, since the sender puts
        // the route right behind it.
        sender = Node.Add(new WebRequestSender(Url.TrimEnd('/') + "/"));
        cache = Node.GetOrAdd<TextureCache>();
        cache.LoadCache("PaymentEventImages");
        cache.CleanUpCache();
        Run(Fetch(_ => { }));
    }

    /// <summary>
    /// Evaluated anew with each call of GetRunningEvents, so a campaign drops out as soon as it is
    /// confirmed or over, without another fetch.
    /// </summary>
    private bool IsFor(PaymentEventRawData campaign, PaymentEventsRequiredData player) =>
        !confirmed.Contains(campaign) && CampaignRules.IsRunning(campaign, Now) && CampaignRules.IsFor(campaign, player);

    private IEnumerator Fetch(Action<bool> done)
    {
        FullscreenDataResponse? changes = null;
        FullscreenListResponse? campaigns = null;
        yield return Ask(new FullscreenRequest(ApiKey, Language), reply => changes = reply);
        if (changes != null)
        {
            yield return Ask(new FullscreenListRequest(ApiKey, changes.UsedLanguageCode, changes.LastEditTime), reply => campaigns = reply);
        }

        // Still null if either request failed or was answered with maintenance, since Ask hands
        // over a reply in neither case.
        if (campaigns == null)
        {
            done(false);
            yield break;
        }

        Prepare(campaigns);
        yield return LoadPictures();
        // Raised once at most: later refreshes report through done alone. If pictures are missing,
        // a handler that was not ready stays so.
        if (hasAllPictures && !ReadyToUse)
        {
            readySince = Now.DateTime;
            EventReadyToUse?.Invoke();
        }

        done(hasAllPictures);
    }

    private IEnumerator Ask<T>(BaseRequest<T> request, Action<T> take) where T : BaseResponseData
    {
        var isAnswered = false;
        request.EventRequestSuccess += reply =>
        {
            isAnswered = true;
            // Each successful reply sets this anew, so the first one without maintenance ends it;
            // a failed request leaves it as it was.
            inMaintenance = reply.Maintenance;
            if (inMaintenance)
            {
                EventInMaintenance?.Invoke();
            }
            else
            {
                take(reply);
            }
        };
        request.EventRequestFailed += (status, error) =>
        {
            isAnswered = true;
            Log.Warning($"Campaigns can't be had: status {status} {error?.Error?.Message}");
            EventRequestFailed?.Invoke(status, error);
        };
        // Both handlers must be attached by now, because an idle sender starts the exchange within
        // this call.
        sender.AddRequest(request);
        yield return Wait.Until(() => isAnswered);
    }
}
