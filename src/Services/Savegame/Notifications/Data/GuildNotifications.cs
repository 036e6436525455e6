/*
 * Turns the server's news about the guild into classes that count as handled from the moment they
 * are built. The reload kinds also raise a flag in their constructor, so reading the server's
 * reply is enough to set it, without any listener. Code that shows guild data asks the static
 * Reload of its kind, which gives the flag and lowers it in one step.
 */
namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

public abstract class GuildNotification : AutoDeliveredNotification<GuildNotificationData>;

public sealed class GuildNotificationData : NotificationData;

public sealed class GuildMemberAcceptedNotification : GuildNotification;

public sealed class GuildMemberKickedNotification : GuildNotification;

/// <summary>Something of the guild must be loaded anew. However often the server says so, once is enough.</summary>
public abstract class GuildReloadNotification<TKind> : GuildNotification where TKind : GuildReloadNotification<TKind>
{
    protected GuildReloadNotification() => State.IsWanted = true;

    /// <summary>True for the first who asks after such a notification has come.</summary>
    public static bool Reload
    {
        get
        {
            // Reading has an effect: after two notifications the first read gives true and the
            // second false. Whoever reads it must do the loading.
            var isWanted = State.IsWanted;
            State.IsWanted = false;
            return isWanted;
        }
    }

    /// <summary>
    /// ReloadState is nested in a generic class and so is a different type for each TKind. Asking
    /// for the bank therefore leaves the flag of the chat as it is.
    /// </summary>
    private static ReloadState State => Runtime.Current.Belongings.Get<ReloadState>();

    private sealed class ReloadState
    {
        public bool IsWanted { get; set; }
    }
}

public sealed class GuildBankReloadNotification : GuildReloadNotification<GuildBankReloadNotification>;

public sealed class GuildChatReloadNotification : GuildReloadNotification<GuildChatReloadNotification>;

public sealed class GuildDataReloadNotification : GuildReloadNotification<GuildDataReloadNotification>;

public sealed class GuildHighscoreReloadNotification : GuildReloadNotification<GuildHighscoreReloadNotification>;

public sealed class GuildMemberReloadNotification : GuildReloadNotification<GuildMemberReloadNotification>;

public sealed class GuildMessageReloadNotification : GuildReloadNotification<GuildMessageReloadNotification>;
