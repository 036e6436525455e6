using System.Collections;

namespace Vostrel.Services.Savegame;

/// <summary>Makes the player known to the server.</summary>
public sealed partial class SavegameService
{
    /// <summary>False for players who are new to the server, such as those who have played without one until now.</summary>
    private bool LoadUser()
    {
        var isKnown = UserData.LoadOfflineUserData();
        if (isKnown && IsShared && Runtime.Platform.Web.Transport is OwnServer own && own.HasCreated(UserData))
        {
            UserData.UpdateUserData(new UserData(null, null, null, null, null));
            isKnown = false;
        }

        return isKnown;
    }

    /// <summary>Does nothing while the server is out of reach.</summary>
    private IEnumerator CreateNewUser()
    {
        if (!OnlineState)
        {
            yield break;
        }

        var isAnswered = false;
        void TakeOver(CreateUserResponseData user)
        {
            isAnswered = true;
            UserData.UpdateUserData(new UserData(user.SgId, user.SupportKey, user.SignKey, user.PaymentId, user.DeviceId));

            // The new account counts only after this save, which keeps everything marked for the one that sends it there.
            SaveLoad.MoveIntoNewAccount();
            UserCreated = !string.IsNullOrEmpty(UserData.SgId);
        }

        WebRequestHandler.Ask(new CreateUserRequest(Runtime.Platform.Device), TakeOver, _ => isAnswered = true);
        yield return Wait.Until(() => isAnswered);
    }

    /// <summary>Until the real account is known.</summary>
    internal void ActAs(UserData user)
    {
        SavegameData.Sgid = user.Sgid;
        SavegameData.SupportKey = user.SupportKey;
        SavegameData.SignKey = user.SignKey;
        SavegameData.PaymentId = user.PaymentId;
        SavegameData.DeviceId = user.DeviceId;
        UserCreated = true;
    }

    private IEnumerator CreateNewUserWhenOnline()
    {
        yield return Wait.Until(() => OnlineState);
        yield return CreateNewUser();
    }

    /// <summary>The game's own server is there also where the machine has no network.</summary>
    private static string UseOwnServer()
    {
        Runtime.Platform.Network.Override ??= Engine.Application.Reachability.LocalNetwork;
        return OwnServer.Address;
    }
}
