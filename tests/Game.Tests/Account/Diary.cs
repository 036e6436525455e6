namespace Pelorin.Tests.Savegame;

/// <summary>A service with a state of its own, which may refuse to write or read it.</summary>
internal class Diary : IGameSerializer
{
    public string Text { get; set; } = "blank";

    public bool WritesNothing { get; set; }

    public bool Serialized { get => false; set { } }

    public bool DeSerialized { get; set; }

    public string Serialize() => WritesNothing ? throw new InvalidOperationException("The pen is empty.") : Text;

    public void Deserialize(string text) => Text = text.StartsWith("torn") ? throw new FormatException("Page torn out.") : text;

    public string ConvertOldJson(string text, int major, int minor) => $"{text} (from {major}.{minor})";
}

internal sealed class SecondDiary : Diary;
