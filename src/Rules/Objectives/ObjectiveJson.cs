using System.Globalization;
using System.Text.Json;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Reads and writes the objectives of a level and the text that each kind keeps.</summary>
public static class ObjectiveJson
{
    public static ObjectiveDataForConfig[] Read(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Legible.ObjectiveDataForConfigArray) ?? [];

    public static string Write(ObjectiveDataForConfig[] objectives) =>
        JsonSerializer.Serialize(objectives, LevelJsonContext.Legible.ObjectiveDataForConfigArray);

    public static BubbleObjectiveWithCount ReadPieces(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Legible.BubbleObjectiveWithCount);

    public static string Write(BubbleObjectiveWithCount pieces) =>
        JsonSerializer.Serialize(pieces, LevelJsonContext.Legible.BubbleObjectiveWithCount);

    public static string Write(IconTypeWithCount icons) => JsonSerializer.Serialize(icons, LevelJsonContext.Legible.IconTypeWithCount);

    public static IconTypeWithCount ReadIcons(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Legible.IconTypeWithCount);

    /// <summary>The score, the number of carpets or the colour of soap that an objective asks for.</summary>
    public static int ReadNumber(string? text) =>
        string.IsNullOrEmpty(text) ? 0 : int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
