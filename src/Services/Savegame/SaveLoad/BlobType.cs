namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

public enum BlobType
{
    /// <summary>The state of the game.</summary>
    Blob = 0,

    /// <summary>The player's profile.</summary>
    UserBlob = 1,
}
