/*
 * Fetches the current campaign and notes whether a purchase takes part in it.
 * CheckForPaymentEvents stores the address and starts AskForEvents, which publishes what ReadEvent
 * makes of the reply. Purchase calls ChooseEventOption, and the end of the purchase calls
 * AskForEventsAfterPurchase, which asks again if a campaign was involved. The address must
 * therefore be set before such a purchase ends.
 */
using System.Collections;
using System.Text;
using System.Text.Json;

namespace Vostrel.Modules.Payment;

/// <summary>Asks the payment server for a campaign that purchases can take part in.</summary>
public sealed partial class PaymentModule
{
    private const int Tries = 2;
    private const float SecondsBetweenTries = 5;

    /// <summary>
    /// Set while a purchase runs under a campaign, null otherwise.
    /// </summary>
    private string? eventOption;
    private string serverEventUrl = "";

    public event PaymentEventCallback? OnGetPaymentEvent;

    public AbstractPaymentEventPackage? CurrentPaymentEvent { get; private set; }

    public void CheckForPaymentEvents(string url)
    {
        serverEventUrl = url;
        Run(AskForEvents());
    }

    /// <summary>"0" and whatever can't be read mean that there is no campaign.</summary>
    internal static AbstractPaymentEventPackage ReadEvent(string reply)
    {
        if (reply == "0")
        {
            return new();
        }

        try
        {
            using var json = JsonDocument.Parse(reply);
            // Parsed once for the kind alone; Read then takes the whole text again into the
            // matching class. An unknown or null kind gives the empty package.
            return json.RootElement.GetProperty("event").GetString() switch
            {
                "flatrate" => Read<FlatratePaymentPackage>(PaymentEventType.flatrate),
                "firstPay" => Read<FirstPayLoyaltyPaymentPackage>(PaymentEventType.firstPay),
                "loyalty" => Read<FirstPayLoyaltyPaymentPackage>(PaymentEventType.loyalty),
                "coinsOnTop" => Read<CoinsOnTopEventPackage>(PaymentEventType.coinsOnTop),
                _ => new(),
            };
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Warning($"[PaymentModule] Exception was thrown {exception.Message}");
            return new();
        }

        AbstractPaymentEventPackage Read<T>(PaymentEventType type) where T : AbstractPaymentEventPackage
        {
            var package = JsonText.Read<T>(reply, JsonRules.AnyCase)!;
            package.Type = type;
            return package;
        }
    }

    /// <summary>
    /// Coins on top need a package that is big enough: with MinimumCoins at 1000, a BonusValue of
    /// 1200 gives the campaign's Event and 800 gives null. An unknown package gives null too, since
    /// comparing null with &gt;= is false.
    /// </summary>
    private void ChooseEventOption(string packageId, string paymentEventIdentifier) => eventOption = CurrentPaymentEvent switch
    {
        { Type: PaymentEventType.flatrate or PaymentEventType.firstPay or PaymentEventType.loyalty } => paymentEventIdentifier,
        CoinsOnTopEventPackage campaign when GetPaymentItem(packageId)?.BonusValue >= campaign.MinimumCoins => campaign.Event,
        _ => null,
    };

    private void AskForEventsAfterPurchase()
    {
        // A purchase may have changed what the server offers, so the campaign is asked for anew,
        // but only if one was involved. The option is then cleared so that it doesn't count for
        // the next purchase.
        if (!string.IsNullOrEmpty(eventOption))
        {
            Run(AskForEvents());
        }

        eventOption = null;
    }

    private IEnumerator AskForEvents()
    {
        if (PlayerId == 0)
        {
            throw new InvalidOperationException("Player Id may not be 0!");
        }

        var request = WebRequest.PostForm(serverEventUrl, ("userId", PlayerId.ToString()), ("portalgameId", GameId.ToString()));
        for (var attempt = 1; attempt <= Tries; attempt++)
        {
            // The reply is disposed at the end of each round, so GiveUp has to be called inside
            // the loop, while it can still be read.
            using var reply = Runtime.Platform.Web.Send(request);
            yield return reply;
            if (reply.IsSuccess)
            {
                CurrentPaymentEvent = ReadEvent(reply.Text);
                OnGetPaymentEvent?.Invoke(CurrentPaymentEvent);
                yield break;
            }

            Log.Error($"[PaymentModule] got a WWW error ({reply.FailureText}) when contacting Vostrel payment server for events. "
                + $"Params: {Encoding.ASCII.GetString(request.Body!)}");
            yield return Wait.Seconds(SecondsBetweenTries);
            if (attempt == Tries)
            {
                GiveUp(reply);
            }
        }
    }

    private void GiveUp(WebReply reply)
    {
        // Every failure other than an error status is reported as a network error.
        var isHttpError = reply.Failure == WebFailure.ErrorStatus;
        var message = $"[PaymentModule] giving up. Got a WWW error ( {reply.FailureText}/isNetworkError({!isHttpError})/isHttpError({isHttpError})) "
            + $"when contacting Vostrel payment server for events. Player {PlayerId}. Tried it {Tries + 1} times.";
        Log.Error(message);
        OnError?.Invoke(message);
    }
}
