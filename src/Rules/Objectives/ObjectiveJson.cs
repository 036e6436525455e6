using System.Globalization;
using System.Text.Json;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Reads and writes the objectives of a level and the text that each kind keeps.</summary>
public static class ObjectiveJson
{
    public static ObjectiveDataForConfig[] Read(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Default.ObjectiveDataForConfigArray) ?? [];

    public static string Write(ObjectiveDataForConfig[] objectives) =>
        JsonSerializer.Serialize(objectives, LevelJsonContext.Default.ObjectiveDataForConfigArray);

    public static BubbleObjectiveWithCount ReadPieces(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Default.BubbleObjectiveWithCount);

    public static string Write(BubbleObjectiveWithCount pieces) =>
        JsonSerializer.Serialize(pieces, LevelJsonContext.Default.BubbleObjectiveWithCount);

    public static IconTypeWithCount ReadIcons(string text) =>
        JsonSerializer.Deserialize(text, LevelJsonContext.Default.IconTypeWithCount);

    /// <summary>The score, the number of carpets or the colour of soap that an objective asks for.</summary>
    public static int ReadNumber(string? text) =>
        string.IsNullOrEmpty(text) ? 0 : int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
