using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>What the player must reach in a level.</summary>
public sealed class ObjectivesTemplate : ConfigItem
{
    [HoldsJson(typeof(ObjectiveDataForConfig[]))]
    public string ObjectiveDataJsonString { get; set; } = "";

    public int LevelId { get; set; }

    /// <summary>One that this version of the game doesn't know counts as normal.</summary>
    public DifficultyEnum Difficulty
    {
        get;
        set => field = Enum.IsDefined(value) ? value : DifficultyEnum.Normal;
    }

    [JsonIgnore]
    public ObjectiveDataForConfig[] ObjectiveData
    {
        get => ObjectiveJson.Read(ObjectiveDataJsonString);
        set => ObjectiveDataJsonString = ObjectiveJson.Write(value);
    }
}
