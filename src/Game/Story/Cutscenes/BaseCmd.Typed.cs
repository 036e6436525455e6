namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>A command with its data.</summary>
public abstract class BaseCmd<TData> : BaseCmd where TData : BaseCmdData, new()
{
    public TData Data { get; private set; } = new();

    /// <summary>The story waits for it whatever the data say.</summary>
    protected virtual bool AlwaysWaits => false;

    public override void Setup(string jsonData, int cutsceneId)
    {
        base.Setup(jsonData, cutsceneId);
        Data = JsonText.Read<TData>(jsonData) ?? new();
        IsWaitingCmd = Data.IsWaitingCmd || AlwaysWaits;
        Character = Data.Character;
    }
}
