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
internal sealed partial class LevelJsonContext : JsonSerializerContext;
