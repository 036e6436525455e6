using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>A task of the story: what it costs, what happens and which tasks follow.</summary>
public sealed class CutsceneTemplate : ConfigItem
{
    private ParsedList<CMDConfigStruct> commands;
    private ParsedList<int> unlockIds;

    /// <summary>Stars.</summary>
    public int Cost { get; set; }

    public string ImageName { get; set; } = "";

    [HoldsJson(typeof(CMDConfigStruct[]))]
    public string CmdConfigJsonString { get; set; } = "";

    [HoldsJson(typeof(int[]))]
    public string CmdConfigJsonStringUnlockIds { get; set; } = "";

    public int ChapterId { get; set; }

    [JsonIgnore]
    public IReadOnlyList<CMDConfigStruct> Cmds
    {
        get => commands.Of(CmdConfigJsonString);
        set => CmdConfigJsonString = JsonText.Write(value);
    }

    /// <summary>The cutscenes that can be played after this one.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> UnlockIds
    {
        get => unlockIds.Of(CmdConfigJsonStringUnlockIds);
        set => CmdConfigJsonStringUnlockIds = JsonText.Write(value);
    }
}
