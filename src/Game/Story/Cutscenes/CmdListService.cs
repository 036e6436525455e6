using Task = Pelorin.Miscellaneous.Task;

namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

public sealed class CmdListService : Component, IService
{
    /// <summary>Called with the cutscene that begins.</summary>
    public Action<int>? CMDListStarted { get; set; }

    /// <summary>Called with the cutscene that is over.</summary>
    public Action<int>? CMDListEnded { get; set; }

    /// <summary>The cutscene shows (true) or hides the interface.</summary>
    public Action<bool>? CMDListSetUI { get; set; }

    /// <summary>The cutscene tells the player of new tasks.</summary>
    public Action<List<Task>>? CMDListShowUISlider { get; set; }

    /// <summary>Everybody goes back to where they live (true), or those who play in the cutscene come (false).</summary>
    public Action<bool>? CMDListSetCharacters { get; set; }

    /// <summary>A cutscene plays.</summary>
    public bool ListRunning => false;

    public void StartCmdList(Task task, bool saveStartedCutscene)
    {
    }

    /// <summary>What a cutscene changes in the clinic is saved with its end.</summary>
    public void AddChangedPLAsset(PLAsset asset, PLAssetData data)
    {
    }

    /// <summary>Those who play in the cutscene.</summary>
    public IReadOnlyList<CharacterId> GetCharacterIds() => [];

    public Task? GetCurrentTask() => null;
}
