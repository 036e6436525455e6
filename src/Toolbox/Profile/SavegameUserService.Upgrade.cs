/*
 * Gives Initialize a last source for the player's profile before it falls back to a made-up name.
 * TryUpgradeV1 reads the old profile file, then the local copy if that file can't be read, and
 * stores what it finds in the present format.
 */
using System.Text.Json;
using UserData = Vostrel.Services.Savegame.Submodules.User.Data.UserData;

namespace Vostrel.Services.Savegame.Submodules.User;

/// <summary>Profiles of older versions of the game.</summary>
public partial class SavegameUserService
{
    private bool TryUpgradeV1()
    {
        // The file decides whether an upgrade is tried at all: without it, the local copy isn't
        // looked at either.
        if (Runtime.Current.Platform.Data.Read(SaveLoadService.OldProfileName) is not { } bytes)
        {
            return false;
        }

        UserData = ReadOldFile(bytes) ?? ReadLocalCopy();
        // UserData stays null here, and Initialize relies on that result to create a new profile.
        if (UserData is null)
        {
            Log.Error("UserSubmodule playerdata.dat isn't readable and localsavedata doesn't contain key 'user'.");
            return false;
        }

        // Without arguments it changes no value and only writes UserData to the save data.
        UpdateUserData();
        return true;
    }

    private static UserData? ReadOldFile(byte[] bytes)
    {
        // Damaged compression or JSON becomes null, which sends the caller to the local copy;
        // other exceptions pass through.
        try
        {
            var old = JsonText.Read<OldPlayer>(GZipCompressor.Decompress(bytes));
            return old is null ? null : new() { Username = old.PlayerName, AvatarId = old.AvatarId, BattleTag = old.BattleTag };
        }
        catch (Exception exception) when (exception is JsonException or InvalidDataException)
        {
            return null;
        }
    }

    private static UserData? ReadLocalCopy()
    {
        try
        {
            return Saved.GetLocalSavedData<UserData>(UserBlobId);
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException)
        {
            return null;
        }
    }

    private sealed class OldPlayer
    {
        public string PlayerName { get; set; } = "";

        public int AvatarId { get; set; }

        public int BattleTag { get; set; }
    }
}
