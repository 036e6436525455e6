using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>What the player must reach in a level.</summary>
public sealed class ObjectivesTemplate : ConfigItem
{
    [HoldsJson(typeof(ObjectiveDataForConfig[]))]
    public string ObjectiveDataJsonString { get; set; } = "";

    public int LevelId { get; set; }

    public DifficultyEnum Difficulty { get; set; }

    [JsonIgnore]
    public ObjectiveDataForConfig[] ObjectiveData
    {
        get => ObjectiveJson.Read(ObjectiveDataJsonString);
        set => ObjectiveDataJsonString = ObjectiveJson.Write(value);
    }
}
