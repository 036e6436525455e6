/*
 * Carries the settings of the commands that steer the course of a cutscene: waiting, loading,
 * starting something else or switching the surroundings. The records only hold values; apart from
 * the limit on the waiting time, nothing is checked here.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record WaitCmdData : BaseCmdData
{
    /// <summary>
    /// Limited when it is set: 45 becomes 30, and -1 becomes 0.
    /// </summary>
    public float WaitTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record PreLoadAssetsCmdData : BaseCmdData
{
    public int ChapterId { get; init; }
}

public sealed record TriggerCutsceneCMDData : BaseCmdData
{
    public int CutsceneId { get; init; }

    /// <summary>What the player must have seen; the running cutscene counts.</summary>
    public IReadOnlyList<int> CutsceneIds { get; init; } = [];
}

public sealed record NewTaskCmdData : BaseCmdData;

public sealed record StartPuzzleCmdData : BaseCmdData
{
    public string Scene { get; init; } = "";
}

public sealed record ChangeEnvironmentCmdData : BaseCmdData
{
    public EnvironmentType Environment { get; init; }
}

public sealed record SetUICmdData : BaseCmdData
{
    public bool SetUI { get; init; }
}

public sealed record AdvanceStorylineCmdData : BaseCmdData
{
    /// <summary>
    /// Starts at -1, so that an id left out is not mistaken for storyline 0.
    /// </summary>
    public int StorylineId { get; init; } = -1;
}
