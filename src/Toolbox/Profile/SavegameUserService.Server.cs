/*
 * Turns calls of the game into web requests and their replies into events. A method builds its
 * request with the player's ids and gives it to Server.Ask with one callback for the reply and one
 * for the error. Replies to a new name or avatar are first stored through UpdateUserData in the
 * main part of the class; the other replies are only handed on. Searches and suggestions check
 * their input first, and rejected input is logged and raises no event.
 */
using Vostrel.Services.Savegame.Submodules.User.Requests;
using UserData = Vostrel.Services.Savegame.Submodules.User.Data.UserData;

namespace Vostrel.Services.Savegame.Submodules.User;

/// <summary>What the server is asked. Each question ends with one of its two events.</summary>
public partial class SavegameUserService
{
    /// <summary>
    /// Both ends are allowed: 2 and 100 pass, 1 and 101 do not.
    /// </summary>
    private const int SmallestLimit = 2;
    private const int BiggestLimit = 100;

    /// <summary>With the name as the server has taken it, and its number.</summary>
    public event Action<string, int>? EventChangeUsernameSuccess;

    public event Action<ErrorResponseData?>? EventChangeUsernameFail;

    public event Action<int>? EventChangeAvatarSuccess;

    public event Action<ErrorResponseData?>? EventChangeAvatarFail;

    public event Action<string>? EventValidateNameSuccess;

    public event Action<ErrorResponseData?>? EventValidateNameFail;

    public event Action<List<UserData>>? EventSearchUserSuccess;

    public event Action<ErrorResponseData?>? EventSearchUserFail;

    /// <summary>
    /// Hands on the whole reply, so listeners also get its Limit; the search event carries only the
    /// users.
    /// </summary>
    public event Action<SuggestionListResponseData>? EventSuggestionListSuccess;

    public event Action<ErrorResponseData?>? EventSuggestionListFail;

    public event Action<List<UserBlobData>>? EventLoadUserBlobsSuccess;

    public event Action<ErrorResponseData?>? EventLoadUserBlobsFail;

    private static WebRequestHandler Server => Savegame.WebRequestHandler;

    /// <summary>
    /// Built anew at each use, so a request carries the ids that the savegame data holds at that
    /// moment.
    /// </summary>
    private static SavegameId Player => SavegameId.Of(Savegame.SavegameData);

    /// <summary>
    /// UserData keeps the old name until the reply comes, and keeps it for good if the request
    /// fails.
    /// </summary>
    public void SetUsername(string username) => Server.Ask(
        new NameUpdateRequest(username, Player),
        reply => TakeName(reply.Username, reply.BattleTag),
        error => EventChangeUsernameFail?.Invoke(error));

    public void SetAvatar(int avatarId) => Server.Ask(
        new AvatarUpdateRequest(avatarId, Player),
        reply =>
        {
            // Stored before the event is raised, so that listeners who read UserData find the new
            // avatar. Name and number are left out and therefore stay.
            UpdateUserData(avatarId: reply.AvatarId);
            EventChangeAvatarSuccess?.Invoke(reply.AvatarId);
        },
        error => EventChangeAvatarFail?.Invoke(error));

    public void ValidateName(string name) => Server.Ask(
        new ValidateNameRequest(name, Player),
        reply => EventValidateNameSuccess?.Invoke(reply.Name),
        error => EventValidateNameFail?.Invoke(error));

    /// <param name="username">May be empty where the number is given.</param>
    /// <param name="battleTag">Tells players of the same name apart.</param>
    /// <param name="limit">2 to 100.</param>
    public void SearchUser(string username, int? battleTag, int limit)
    {
        if (!IsInRange(limit))
        {
            return;
        }

        // One of the two is enough: "" with 1234 passes, "Anna" with no number passes, "" with no
        // number is refused. A number of 0 counts as given.
        if (string.IsNullOrEmpty(username) && battleTag is null)
        {
            ServiceLogger.Log(Savegame, "username and battletag are null or empty", ServiceLogger.LogTypes.Error);
            return;
        }

        Server.Ask(
            new SearchUserRequest(username ?? "", battleTag, limit, Player),
            reply => EventSearchUserSuccess?.Invoke(reply.Users),
            error => EventSearchUserFail?.Invoke(error));
    }

    /// <summary>
    /// Only the limit is checked; the range and the filter go to the server as they come.
    /// </summary>
    public void UserSuggestions(SuggestionTypes type, object? filter, int rangeMin, int rangeMax, int limit)
    {
        if (IsInRange(limit))
        {
            Server.Ask(
                new SuggestionListRequest(type, filter, rangeMin, rangeMax, limit, Player),
                reply => EventSuggestionListSuccess?.Invoke(reply),
                error => EventSuggestionListFail?.Invoke(error));
        }
    }

    public void LoadForeignUserBlobs(List<string> foreignSgIds) => Server.Ask(
        new LoadForeignUserBlobsRequest(foreignSgIds, Player),
        reply => EventLoadUserBlobsSuccess?.Invoke(reply.List),
        error => EventLoadUserBlobsFail?.Invoke(error));

    /// <summary>
    /// Shared by the reply to SetUsername and by the notification of a change by an admin, so
    /// listeners of EventChangeUsernameSuccess hear of both. Storing comes first, for the same
    /// reason as with the avatar.
    /// </summary>
    private void TakeName(string username, int battleTag)
    {
        UpdateUserData(username, battleTag);
        EventChangeUsernameSuccess?.Invoke(username, battleTag);
    }

    /// <summary>
    /// Logs the error itself, so callers only have to return on false.
    /// </summary>
    private static bool IsInRange(int limit)
    {
        if (limit is >= SmallestLimit and <= BiggestLimit)
        {
            return true;
        }

        ServiceLogger.Log(
            Savegame, $"limit out of range: smallest {SmallestLimit} | biggest {BiggestLimit}", ServiceLogger.LogTypes.Error);
        return false;
    }
}
