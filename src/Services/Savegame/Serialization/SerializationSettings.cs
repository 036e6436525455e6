namespace Vostrel.Services.Serialization;

/// <summary>Section "Serialization" of the settings.</summary>
public sealed class SerializationSettings
{
    /// <summary>Seconds between two automatic writes.</summary>
    public float SerializeInterval { get; set; } = 60;

    public bool AutoSaving { get; set; } = true;

    /// <summary>With the savegame, which also goes to the server; else in files of their own.</summary>
    public bool UseSaveServerProcessor { get; set; } = true;

    /// <summary>Goes into the names under which states are stored. Another one makes the game forget them.</summary>
    public string KeySalt { get; set; } = "";
}
