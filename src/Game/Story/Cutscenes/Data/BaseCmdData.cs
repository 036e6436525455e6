namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

/// <summary>What every command of a cutscene has.</summary>
public record BaseCmdData
{
    private const float LongestSeconds = 30;

    /// <summary>The cutscene goes on only when the command has ended.</summary>
    public bool IsWaitingCmd { get; init; }

    public CharacterId Character { get; init; }

    /// <summary>Nobody waits for ever, whatever a sheet says.</summary>
    protected static float Limit(float seconds) => Math.Clamp(seconds, 0, LongestSeconds);
}
