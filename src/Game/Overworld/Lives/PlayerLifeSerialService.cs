namespace Pelorin.UI;

/// <summary>Remembers the countdown to the next life while the game is closed.</summary>
public sealed class PlayerLifeSerialService : IGameSerializer
{
    private VOPlayerLifeTime? lastPlayed;

    /// <summary>The countdown never stands still, so it is written every time.</summary>
    public bool Serialized { get => false; set { } }

    public bool DeSerialized { get; set; }

    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    public string Serialize() => JsonText.Write(lastPlayed = Lives.TakeNote());

    public void Deserialize(string text) => lastPlayed = JsonText.Read<VOPlayerLifeTime>(text);

    public void OnAllDeserialized() => Lives.SetOfflineData(lastPlayed);
}
