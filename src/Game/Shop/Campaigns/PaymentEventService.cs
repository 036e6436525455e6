/*
 * Looks once a second for a campaign to show and opens its popup, then acts on the button when the
 * popup calls Confirm. OnRegister makes the handler that the loop in OnAllRegistered asks. Nothing
 * opens until the player's data is set, showing is started, the handler is ready and the moment is
 * quiet.
 */
using System.Collections;
using Vostrel.FullscreenPopups;
using PaymentEventData = Vostrel.FullscreenPopups.PaymentEventData;

namespace Vostrel.Services.PaymentEvents;

/// <summary>Shows the campaigns that are meant for the player, one after the other, once on each visit of the clinic.</summary>
public sealed class PaymentEventService : Component, IService
{
    private const int FullScreenPopupLayer = 10;

    /// <summary>
    /// Ids of campaigns opened by this instance. It is not saved, so a new service starts with an
    /// empty set.
    /// </summary>
    private readonly HashSet<string> shown = [];
    private FullscreenHandler handler = null!;
    private PaymentEventsRequiredData? player;
    private bool isStarted;

    public event Action? EventOpenPremiumShop;

    public event Action? EventOpenInGameShop;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void OnRegister()
    {
        var settings = Runtime.Platform.Settings.Read<PaymentEventSettings>("PaymentEvents");
        handler = new Node("FullscreenEventHandler", Node).Add(new FullscreenHandler
        {
            Url = OwnServer.Or(Bootstrap.DevMode ? settings.DevUrl : settings.LiveUrl),
            ApiKey = settings.ApiKey,
        });
    }

    public void OnAllRegistered() => Run(LookForEver());

    public void SetRequiredData(PaymentEventsRequiredData data) => player = data;

    /// <summary>From now on the player may see campaigns, in the next quiet moment.</summary>
    public void StartShowingPopups() => isStarted = true;

    /// <summary>The popup's button.</summary>
    internal void Confirm(PaymentEventData campaign)
    {
        // The handler hears of it first, whatever the target; a target without a case below ends
        // there.
        handler.PopupConfirmed(campaign.EventId);
        switch (campaign.ButtonTarget)
        {
            case ButtonTarget.open_url:
                Runtime.Platform.Browser.OpenWebPage(campaign.ShopUrl);
                break;
            case ButtonTarget.open_ingame_shop:
                EventOpenInGameShop?.Invoke();
                break;
            case ButtonTarget.open_payment:
                EventOpenPremiumShop?.Invoke();
                break;
        }
    }

    private IEnumerator LookForEver()
    {
        while (true)
        {
            // Checked anew each second, so the setters may be called in any order and at any time.
            if (isStarted && player != null && handler.ReadyToUse && QuietMoment.IsNow)
            {
                ShowNext(player);
            }

            yield return Wait.RealSeconds(1);
        }
    }

    private void ShowNext(PaymentEventsRequiredData data)
    {
        // Takes the first running campaign whose id isn't in the set; with none left, nothing
        // opens and the loop goes on.
        if (handler.GetRunningEvents(data).Find(campaign => !shown.Contains(campaign.EventId)) is { } next)
        {
            // Noted before the popup opens, so that the next round, a second later, passes over
            // it.
            shown.Add(next.EventId);
            // The campaign's own words win; an empty text gives way to the one that the player's
            // data holds for the target.
            var text = next.ButtonText.Length > 0 ? next.ButtonText : data.ButtonTextFor(next.ButtonTarget);
            Popups.OpenPopup<PaymentEventPopup, PaymentEventPopupData>(
                new(next, text), overrides: PopupOverrides.WithLayer(FullScreenPopupLayer));
        }
    }
}
