namespace Vostrel.Services.Serialization;

/// <summary>Where states of services are stored. What is written arrives there with the next flush.</summary>
public interface ISaveDataProcessor
{
    string? LoadSaveData(string key, bool isPlayerData);

    void WriteSaveData(string key, string content, bool isPlayerData);

    bool DeleteSaveData(string key);

    bool DeleteAllData();

    void Flush();
}
