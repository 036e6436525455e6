using Vostrel.FullscreenPopups;

namespace Vostrel.Services.Backend;

/// <summary>Brings postcards as campaigns: they have nothing to sell.</summary>
internal sealed class CampaignServer(LetterBox letters, TimeProvider clock) : ISmallServer
{
    private const string Route = "/api/popup/fullscreen/";

    public WebAnswer? Answer(string route, byte[]? body)
    {
        if (!route.StartsWith(Route, StringComparison.Ordinal))
        {
            return null;
        }

        // The postcard has no words, so it is in any language.
        var language = route.Split("lang=")[^1].Split('&')[0];
        BaseResponseData reply = route[Route.Length..].StartsWith("time", StringComparison.Ordinal)
            ? new FullscreenDataResponse { RequestedLanguageCode = language, UsedLanguageCode = language }
            : new FullscreenListResponse { List = letters.Find(LetterKind.Postcard) is { } postcard ? [Write(postcard, language)] : [] };
        reply.Time = SaveDateText.Write(clock.GetUtcNow().UtcDateTime);
        return new(200, JsonText.WriteBytes<object>(reply));
    }

    /// <summary>It comes back until the player has looked at it.</summary>
    private static PaymentEventRawData Write(Letter postcard, string language) => new()
    {
        Id = postcard.Id,
        End = -1,
        MinUserLevel = postcard.FromLevel,
        MaxUserLevel = -1,
        Language = language,
        BackgroundImageURL = PictureServer.AddressOf(postcard.Picture),
        ButtonTarget = nameof(ButtonTarget.none),
        ForceConfirmation = true,
    };
}
