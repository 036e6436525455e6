namespace Vostrel.Services.Savegame.Submodules.User.Requests;

/// <summary>Whom the server may suggest. It knows them by these names.</summary>
public enum SuggestionTypes
{
    newest_savegames,
    challenge,
    highscore,
    payment_user,
    random_friends_of_friends,
    langauge,
    region,
    random_active,
}
