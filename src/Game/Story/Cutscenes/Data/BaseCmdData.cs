namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

/// <summary>What every command of a cutscene has.</summary>
public record BaseCmdData
{
    /// <summary>The cutscene goes on only when the command has ended.</summary>
    public bool IsWaitingCmd { get; init; }

    public CharacterId Character { get; init; }
}
