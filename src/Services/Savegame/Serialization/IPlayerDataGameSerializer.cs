namespace Vostrel.Services.Serialization;

/// <summary>A service that keeps a second text with the player's profile.</summary>
public interface IPlayerDataGameSerializer : IGameSerializer
{
    string SerializePlayerData();

    void DeserializePlayerData(string text);

    string ConvertOldPlayerDataJson(string text, int major, int minor) => text;
}
