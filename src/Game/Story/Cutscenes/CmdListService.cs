namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

public sealed class CmdListService : Component, IService
{
    /// <summary>Called with the cutscene that is over.</summary>
    public Action<int>? CMDListEnded { get; set; }

    /// <summary>A cutscene plays.</summary>
    public bool ListRunning => false;
}
