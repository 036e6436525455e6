using System.Collections;

namespace Vostrel.Services.Savegame.Internal;

/// <summary>Takes over the player of an older version of the game: its account on the server, and its savegame.</summary>
internal sealed class V2Upgrader(SavegameService savegame)
{
    // The server's answer to players who still have an account of the old kind.
    private const int OldAccount = 29;

    private static readonly string[] OldNames = ["sgid", "supportKey", "signKey", "paymentId"];

    private static Platform Platform => Runtime.Current.Platform;

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    public static bool RequireUpgrade => Old("sgid").Length > 0;

    /// <summary>Another account has taken its place, or the player wants to be forgotten.</summary>
    public static void ForgetOldAccount() => Array.ForEach(OldNames, name => Platform.Preferences.Delete(OldKey(name)));

    public IEnumerator TryUpgradeToV2()
    {
        // First of all: the server may refuse the move for days, and the player goes on from there meanwhile.
        if (!savegame.UserData.LoadOfflineUserData())
        {
            SaveLoad.LoadOldData();
        }

        savegame.ActAs(new UserData(Old("sgid"), Old("supportKey"), Old("signKey"), Old("paymentId"), "generateAnewOne"));
        var isOldAccount = new Answer();
        yield return AskForOldAccount(isOldAccount);
        if (!isOldAccount.IsYes)
        {
            yield break;
        }

        var isMoved = new Answer();
        yield return ChangeDevice(isMoved);
        if (isMoved.IsYes)
        {
            yield return Save();
        }
    }

    private static IEnumerator AskForOldAccount(Answer answer)
    {
        var notifications = ServiceManager.GetService<SavegameNotificationService>();
        void Succeeded(object _) => answer.Give(false);
        void Failed(ErrorResponseData? error) => answer.Give(error?.Error?.IntCode == OldAccount);
        notifications.EventNotificationRequestSuccess += Succeeded;
        notifications.EventNotificationRequestFailed += Failed;
        notifications.GetNotifications();
        yield return answer;
        notifications.EventNotificationRequestSuccess -= Succeeded;
        notifications.EventNotificationRequestFailed -= Failed;
    }

    private IEnumerator ChangeDevice(Answer answer)
    {
        void Move(ChangeDeviceResponseData reply)
        {
            if (string.IsNullOrEmpty(reply.NewSignKey))
            {
                answer.Give(false);
                return;
            }

            var user = new UserData(Old("sgid"), Old("supportKey"), reply.NewSignKey, Old("paymentId"), reply.NewDeviceId);
            ForgetOldAccount();
            savegame.UserData.UpdateUserData(user);
            answer.Give(true);
        }

        savegame.WebRequestHandler.Ask(
            new ChangeDeviceRequest(savegame.SavegameData, Platform.Device), Move, _ => answer.Give(false), bypassQueue: true);
        yield return answer;
    }

    /// <summary>Without an old savegame there is nothing to send, and nobody to answer.</summary>
    private IEnumerator Save()
    {
        void TellSuccess() => ServiceLogger.Log(savegame, "Successfully upgraded V1 savegame to V2!");
        SaveLoad.EventCloudSaveSuccess += TellSuccess;
        SaveLoad.MoveIntoNewAccount();
        yield return Wait.Until(() => !savegame.WebRequestHandler.RequestInProgress);
        SaveLoad.EventCloudSaveSuccess -= TellSuccess;
    }

    private static string Old(string name) => Platform.Preferences.GetText(OldKey(name));

    private static string OldKey(string name) => $"{Platform.Program.Identifier}.{name}";

    private sealed class Answer : IPending
    {
        public bool IsFinished { get; private set; }

        public bool IsYes { get; private set; }

        public void Give(bool yes)
        {
            IsYes = yes;
            IsFinished = true;
        }
    }
}
