/*
 * Answers the game's requests for savegames, notifications and payment packages. Each request goes
 * through Answer, which unpacks the body, lets Reply choose by route, and then adds the time and
 * status. Savegames are left to the account and gifts to the letter box, which share one record of
 * the player.
 */
namespace Vostrel.Services.Backend;

/// <summary>Keeps the savegame, and knows what can be bought.</summary>
internal sealed class SavegameServer(OwnServerAccount account, LetterBox letters, Platform platform) : ISmallServer
{
    private readonly Lazy<List<PaymentPackageData>> packages = new(() =>
        Read<List<PaymentPackageData>>(platform.Assets.Get<string>("Configs/StorePackages") ?? "[]"));

    public WebAnswer? Answer(string route, byte[]? body)
    {
        // An unknown route gives null, which lets OwnServer take the answer of another server.
        if (Reply(route, body is null ? "" : GZipCompressor.Decompress(body)) is not { } reply)
        {
            return null;
        }

        reply.Time = SaveDateText.Write(platform.Device.Clock.GetUtcNow().UtcDateTime);
        // Written as object, so that the fields of the actual reply type are included and not just
        // those of BaseResponseData.
        return new WebAnswer(reply is ErrorResponseData ? 400 : 200, JsonText.WriteBytes<object>(reply));
    }

    private BaseResponseData? Reply(string route, string body) => route switch
    {
        "/api/ping" => new BaseResponseData(),
        "/api/game/info" => new GameInfoResponseData(),
        "/api/savegame/create" => account.Create(),
        "/api/savegame/load/meta" => account.Describe(Read<SavegameId>(body)),
        "/api/savegame/load" => account.Load(Read<SavegameId>(body)),
        "/api/savegame/save" => account.Save(Read<SaveRequestData>(body)),
        "/api/savegame/delete" => account.Delete(),
        "/api/savegame/loadbytoken" => ErrorResponseData.Because("There is no other game to move here."),
        "/api/savegame/notifications" => PollNotifications(),
        "/api/savegame/notifications/delivered/list" => Forget(Read<NotificationDeliveredRequestData>(body).Notifications),
        "/api/payment/mobilepackages" => new PaymentPackagesResponseData { Packages = packages.Value },
        _ => null,
    };

    /// <summary>Asked for every half minute.</summary>
    private NotificationsResponseData PollNotifications()
    {
        // Saving only marks the account's file as behind. This regular poll brings it up to date,
        // and writes nothing if nothing has changed.
        account.WriteFile();
        return new NotificationsResponseData { Notifications = letters.Find(LetterKind.Gift) is { } gift ? [Write(gift)] : [] };
    }

    /// <summary>
    /// A gift is sent with each poll until its id comes back here. Closing it also restarts the
    /// count of days to the next letter.
    /// </summary>
    private NotificationDeliveredResponseData Forget(List<NotificationDeliverData> delivered)
    {
        letters.Close(delivered.Select(notification => notification.NotificationId));
        return new() { DeliveredNotifications = delivered };
    }

    private static InventoryChangedNotification Write(Letter gift) => new()
    {
        Id = gift.Id,
        Type = "InventoryChanged",
        Data = { Header = gift.Title, Message = gift.Text, AddedItems = [new() { ItemIdentifier = gift.Package, Amount = 1 }] },
    };

    private static T Read<T>(string json) => JsonText.Read<T>(json, JsonRules.AnyCase)!;
}
