/*
 * Joins a state's JSON and the release that wrote it into one text, and takes them apart again.
 * ToString and Parse rely on the same two marks, so changing one makes stored texts unreadable.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Serialization;

/// <summary>The state of a service as it is stored, behind the release of the game that wrote it.</summary>
internal readonly record struct SerializedText(string Json, string Version)
{
    private const string HeaderStart = "|/-";
    private const string HeaderEnd = "-/|";

    public (int Major, int Minor) SplitVersion
    {
        // "2.7" gives (2, 7), and further parts are ignored. An empty version throws, which the
        // reader of the state catches.
        get
        {
            var parts = Version.Split('.');
            return (int.Parse(parts[0]), int.Parse(parts[1]));
        }
    }

    public static SerializedText Parse(string text)
    {
        // The first end mark counts, so the state behind it may contain the same characters.
        var end = text.IndexOf(HeaderEnd, StringComparison.Ordinal);
        if (end < 0 || !text.StartsWith(HeaderStart, StringComparison.Ordinal))
        {
            throw new InvalidDataException("The text doesn't say which release wrote it.");
        }

        var header = JsonText.Read<Header>(text[HeaderStart.Length..end]);
        return new SerializedText(text[(end + HeaderEnd.Length)..], header?.Version ?? "");
    }

    public override string ToString() => $"{HeaderStart}{JsonText.Write(new Header { Version = Version })}{HeaderEnd}{Json}";

    private sealed class Header
    {
        /// <summary>Readers of older releases look for it.</summary>
        [JsonPropertyName("$id")]
        public string Id { get; set; } = "1";

        public string Version { get; set; } = "";
    }
}
