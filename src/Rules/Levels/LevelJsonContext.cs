using System.Text.Encodings.Web;
using System.Text.Json.Serialization;

namespace Pelorin.BubbleMinigame.Rules;

[JsonSerializable(typeof(ColumnDataStruct[]))]
[JsonSerializable(typeof(BubbleColorTurn[]))]
[JsonSerializable(typeof(BubbleTypeWithBool[]))]
[JsonSerializable(typeof(BoosterTypeWithBool[]))]
[JsonSerializable(typeof(GeneratorConfigStruct[]))]
[JsonSerializable(typeof(BubblePositionWithConfig[]))]
[JsonSerializable(typeof(TutorialPopupConfig))]
[JsonSerializable(typeof(ObjectiveDataForConfig[]))]
[JsonSerializable(typeof(BubbleObjectiveWithCount))]
[JsonSerializable(typeof(IconTypeWithCount))]
internal sealed partial class LevelJsonContext : JsonSerializerContext
{
    /// <summary>Keeps quotes legible where one text holds another.</summary>
    public static LevelJsonContext Legible { get; } = new(new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
}
