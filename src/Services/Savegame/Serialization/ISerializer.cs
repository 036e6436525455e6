namespace Vostrel.Services.Serialization;

/// <summary>Something that can write its state down as a text, and take it back.</summary>
public interface ISerializer
{
    /// <summary>Read as a state, it lets everything begin anew.</summary>
    const string Nothing = "null";

    string Serialize();

    void Deserialize(string text);

    /// <summary>Turns a text of an older release of the game into what this one writes.</summary>
    string ConvertOldJson(string text, int major, int minor) => text;
}
