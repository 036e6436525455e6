using System.Collections;

namespace Vostrel.Services.Savegame.Internal;

/// <summary>Takes over the player of an older version of the game: its account on the server, and its savegame.</summary>
internal sealed class V2Upgrader(SavegameService savegame)
{
    // The server's answer to players who still have an account of the old kind.
    private const int OldAccount = 29;

    private static Platform Platform => Runtime.Current.Platform;

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    public static bool RequireUpgrade => Old("sgid").Length > 0;

    public IEnumerator TryUpgradeToV2()
    {
        savegame.ActAs(new UserData(Old("sgid"), Old("supportKey"), Old("signKey"), Old("paymentId"), "generateAnewOne"));
        var isOldAccount = new Answer();
        yield return AskForOldAccount(isOldAccount);
        if (!isOldAccount.IsYes)
        {
            yield break;
        }

        SaveLoad.LoadOldData();
        var isMoved = new Answer();
        yield return ChangeDevice(isMoved);
        if (!isMoved.IsYes)
        {
            yield break;
        }

        var isSaved = new Answer();
        yield return Save(isSaved);
        if (isSaved.IsYes)
        {
            ServiceLogger.Log(savegame, "Successfully upgraded V1 savegame to V2!");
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
        var request = new ChangeDeviceRequest(savegame.SavegameData, Platform.Device);
        request.EventRequestSuccess += reply =>
        {
            savegame.UserData.UpdateUserData(
                new UserData(Old("sgid"), Old("supportKey"), reply.NewSignKey, Old("paymentId"), reply.NewDeviceId));
            foreach (var name in (string[])["sgid", "supportKey", "signKey", "paymentId"])
            {
                Platform.Preferences.Delete(OldKey(name));
            }

            Platform.Preferences.Flush();
            answer.Give(true);
        };
        request.EventRequestFailed += (_, _) => answer.Give(false);
        savegame.WebRequestHandler.AddRequest(request, bypassQueue: true);
        yield return answer;
    }

    private static IEnumerator Save(Answer answer)
    {
        void Succeeded() => answer.Give(true);
        void Failed(ErrorResponseData? _) => answer.Give(false);
        SaveLoad.EventCloudSaveSuccess += Succeeded;
        SaveLoad.EventCloudSaveFailed += Failed;
        SaveLoad.Save();
        yield return answer;
        SaveLoad.EventCloudSaveSuccess -= Succeeded;
        SaveLoad.EventCloudSaveFailed -= Failed;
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
