/*
 * Answers requests whose address begins with its own prefix, and passes the others on. Answer
 * unpacks the body, Reply picks the response by route, and Answer then stamps the time and writes
 * it as JSON. The account is shared by all requests; its file is written on every notification
 * poll and on Close.
 */
namespace Vostrel.Services.Savegame.Backend;

/// <summary>
/// The savegame server for a game without one: it runs within the game and knows one player. Requests to other
/// addresses go where they went before.
/// </summary>
internal sealed class OwnServer(Platform platform, IWebTransport others) : IWebTransport
{
    public const string Address = "own-server:";

    private readonly OwnServerAccount account = new(platform.Data, platform.Device.Clock);

    /// <summary>
    /// An own answer is complete before Send returns: cancellation plays no part, and an exception
    /// comes straight out of the call instead of through the task.
    /// </summary>
    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        request.Address.StartsWith(Address, StringComparison.Ordinal)
            ? Task.FromResult(Answer(request))
            : others.Send(request, cancellation);

    /// <summary>The game ends.</summary>
    public void Close() => account.WriteFile();

    private WebAnswer Answer(WebRequest request)
    {
        var body = request.Body is null ? "" : GZipCompressor.Decompress(request.Body);
        // "own-server:/api/ping" leaves "/api/ping". Routes must match exactly, so a blank left at
        // the end would lead to the 404 below.
        if (Reply(request.Address[Address.Length..].TrimEnd(), body) is not { } reply)
        {
            return new WebAnswer(404, []);
        }

        // Set here for every route at once, errors included; only the 404 goes out without it.
        reply.Time = SaveDateText.Write(platform.Device.Clock.GetUtcNow().UtcDateTime);
        return new WebAnswer(reply is ErrorResponseData ? 400 : 200, JsonText.WriteBytes<object>(reply));
    }

    /// <summary>
    /// The body is parsed only in the routes that use it, so the others accept any text.
    /// </summary>
    private BaseResponseData? Reply(string route, string body) => route switch
    {
        "/api/ping" => new BaseResponseData(),
        "/api/game/info" => new GameInfoResponseData(),
        "/api/savegame/create" => account.Create(),
        "/api/savegame/load/meta" => account.Describe(Read<SavegameId>(body)),
        "/api/savegame/load" => account.Load(Read<SavegameId>(body)),
        "/api/savegame/save" => account.Save(Read<SaveRequestData>(body)),
        "/api/savegame/delete" => account.Delete(),
        "/api/savegame/loadbytoken" => ErrorResponseData.Because("There is no other device to take an account over from."),
        "/api/savegame/notifications" => PollNotifications(),
        "/api/savegame/notifications/delivered/list" => new NotificationDeliveredResponseData
        {
            DeliveredNotifications = Read<NotificationDeliveredRequestData>(body).Notifications,
        },
        "/api/payment/mobilepackages" => new PaymentPackagesResponseData
        {
            Packages = Read<List<PaymentPackageData>>(platform.Assets.Get<string>("Configs/StorePackages") ?? "[]"),
        },
        _ => null,
    };

    /// <summary>Asked for every half minute.</summary>
    private NotificationsResponseData PollNotifications()
    {
        // Polling sets the rhythm of writing: without it, this class would write the file only on
        // Close.
        account.WriteFile();
        return new NotificationsResponseData();
    }

    private static T Read<T>(string json) => JsonText.Read<T>(json, JsonRules.AnyCase)!;
}
