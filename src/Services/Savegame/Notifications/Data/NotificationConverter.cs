/*
 * Reads a notification in two steps: it looks at the "type" member, finds the class for it in a
 * fixed table, and then reads the same JSON again as that class. A type that is missing or not in
 * the table gives an UnknownNotification, so one new kind doesn't spoil a reply.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

/// <summary>Knows the class for each type that the server names, so that a reply can't choose any other.</summary>
internal sealed class NotificationConverter : JsonConverter<Notification>
{
    private const string Suffix = nameof(Notification);

    /// <summary>
    /// The keys are the class names without their last 12 letters, so GuildBankReloadNotification
    /// stands under "GuildBankReload". Renaming a class therefore changes which type it answers to,
    /// and a new class is found only once it is listed here. Upper and lower case matter.
    /// </summary>
    private static readonly Dictionary<string, Type> Types = new[]
    {
        typeof(FriendNameUpdatedNotification),
        typeof(FriendNewRequestNotification),
        typeof(FriendUpdatedNotification),
        typeof(GuildBankReloadNotification),
        typeof(GuildChatReloadNotification),
        typeof(GuildDataReloadNotification),
        typeof(GuildHighscoreReloadNotification),
        typeof(GuildMemberReloadNotification),
        typeof(GuildMessageReloadNotification),
        typeof(GuildMemberAcceptedNotification),
        typeof(GuildMemberKickedNotification),
        typeof(InventoryChangedNotification),
        typeof(MessageNewReceivedNotification),
        typeof(MessageReadStatusUpdatedNotification),
        typeof(PaymentCoinsReceivedNotification),
        typeof(PaymentReceivedCrosspromoNotification),
        typeof(PaymentReceivedPortalNotification),
        typeof(PaymentReceivedStarterpaketNotification),
        typeof(PaymentReceivedStornoNotification),
        typeof(PaymentReceivedTeamPayNotification),
        typeof(SavegameEditedReloadNeededNotification),
        typeof(SupportIsActiveNotification),
        typeof(UsernameChangedByAdminNotification),
    }.ToDictionary(type => type.Name[..^Suffix.Length]);

    public override Notification? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Takes the whole value from the reader, which must stand at its end when Read returns.
        // The document has to live until Deserialize is done.
        using var document = JsonDocument.ParseValue(ref reader);
        var written = document.RootElement;
        // ToString copes with a type that isn't a text: the number 5 gives "5", where GetString
        // would throw.
        var name = written.ValueKind == JsonValueKind.Object && written.TryGetProperty("type", out var member) ? member.ToString() : "";
        // The target is a concrete class, never Notification itself, whose converter would call
        // this method again without end.
        return (Notification?)written.Deserialize(Types.GetValueOrDefault(name, typeof(UnknownNotification)), options);
    }

    /// <summary>
    /// The class of the object decides what is written, so the fields of its Data are included.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, Notification value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, value.GetType(), options);
}
