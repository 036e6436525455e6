/*
 * Stores a level as text fields, several of which hold JSON, and offers a typed view of each of
 * those. A getter parses its string through LevelJson on each read and a setter writes the whole
 * value back, so the strings are the only state kept here. A change to an element of a returned
 * array does not reach the string until the array is assigned to the property. JsonIgnore keeps
 * the typed views out of what System.Text.Json writes, so that the same data does not appear
 * twice.
 */
using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>A level of the board. Its id is the number that players see.</summary>
public sealed class LevelTemplate : ConfigItem
{
    [HoldsJson(typeof(ColumnDataStruct[]))]
    public string ColumnData { get; set; } = "";

    [HoldsJson(typeof(BubbleColorTurn[]))]
    public string AllowedBubbleColors { get; set; } = "";

    public string BackgroundName { get; set; } = "";

    [HoldsJson(typeof(BubbleTypeWithBool[]))]
    public string AllowedPowerups { get; set; } = "";

    [HoldsJson(typeof(GeneratorConfigStruct[]))]
    public string GeneratorConfigs { get; set; } = "";

    [HoldsJson(typeof(BoosterTypeWithBool[]))]
    public string AllowedBoosters { get; set; } = "";

    [HoldsJson(typeof(BubblePositionWithConfig[]))]
    public string AdditionalBubbleConfigs { get; set; } = "";

    [HoldsJson(typeof(TutorialPopupConfig))]
    public string TutorialPopupConfig { get; set; } = "";

    /// <summary>Read anew at every call, since columns write down what they have left out once they are asked for it.</summary>
    [JsonIgnore]
    public ColumnDataStruct[] ColumnDataDeserialized
    {
        get => LevelJson.ReadColumns(ColumnData);
        set => ColumnData = LevelJson.Write(value);
    }

    [JsonIgnore]
    public BubbleColorTurn[] AllowedBubbleColorsDeserialized
    {
        get => LevelJson.ReadColors(AllowedBubbleColors);
        set => AllowedBubbleColors = LevelJson.Write(value);
    }

    [JsonIgnore]
    public BubbleTypeWithBool[] AllowedPowerupsDeserialized
    {
        get => LevelJson.ReadPowerups(AllowedPowerups);
        set => AllowedPowerups = LevelJson.Write(value);
    }

    /// <summary>
    /// Follows the same pattern under a differently built name: it is the typed view of
    /// GeneratorConfigs.
    /// </summary>
    [JsonIgnore]
    public GeneratorConfigStruct[] GeneratorConfigList
    {
        get => LevelJson.ReadGenerators(GeneratorConfigs);
        set => GeneratorConfigs = LevelJson.Write(value);
    }

    [JsonIgnore]
    public BoosterTypeWithBool[] AllowedBoostersDeserialized
    {
        get => LevelJson.ReadBoosters(AllowedBoosters);
        set => AllowedBoosters = LevelJson.Write(value);
    }

    [JsonIgnore]
    public BubblePositionWithConfig[] AdditionalBubbleConfigsDeserialized
    {
        get => LevelJson.ReadCellConfigs(AdditionalBubbleConfigs);
        set => AdditionalBubbleConfigs = LevelJson.Write(value);
    }

    [JsonIgnore]
    public TutorialPopupConfig TutorialPopupConfigDeserialized
    {
        // As the argument, the name means the string property, while in the declaration of this
        // property it means the type of the parsed value.
        get => LevelJson.ReadTutorial(TutorialPopupConfig);
        set => TutorialPopupConfig = LevelJson.Write(value);
    }
}
