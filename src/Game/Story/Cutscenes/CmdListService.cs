namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>
/// Plays cutscenes, one command after the other. Nothing but the end of a command starts the next one, so several that
/// nobody waits for start within one call.
/// </summary>
public sealed partial class CmdListService : Component, IService, IPerforming
{
    private readonly List<BaseCmd> commands = [];
    private int currentCmdIndex;
    private int? startedId;

    /// <summary>The savegame knows that it has begun.</summary>
    private bool isNoted;

    private Task? task;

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

    /// <summary>Also answers where there are no cutscenes, as in a level.</summary>
    public static bool CutsceneIsRunning => ServiceManager.FindService<CmdListService>() is { ListRunning: true };

    /// <summary>A cutscene plays.</summary>
    public bool ListRunning { get; private set; }

    bool IPerforming.IsPerforming => ListRunning;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static StorylineService Storylines => ServiceManager.GetService<StorylineService>();

    private static TaskService Tasks => ServiceManager.GetService<TaskService>();

    /// <summary>Nobody who could act is left in the clinic. What was playing begins anew the next time.</summary>
    public void OnUnRegister()
    {
        ListRunning = false;
        StopRoutines();
    }

    /// <summary>Those who play in the cutscene, speakers included. Nobody stays for the one that follows it.</summary>
    public IReadOnlyList<CharacterId> GetCharacterIds() =>
        [.. (task?.GetCMDs() ?? []).Select(command => command.Character).Where(id => id != CharacterId.None).Distinct()];

    public Task? GetCurrentTask() => task;

    public void StartCmdList(Task newTask, bool saveStartedCutscene)
    {
        if (ListRunning)
        {
            Log.Error($"Cutscene {newTask.Id} can't begin before {task?.Id} has ended.");
            return;
        }

        LetPlayerPlay(false);
        task = newTask;
        playedTasks.Clear();
        undecided.Clear();
        commands.Clear();
        currentCmdIndex = -1;
        startedId = newTask.Id;
        Join(newTask.GetCMDs());
        isNoted = saveStartedCutscene;
        if (isNoted)
        {
            Account.SetStartedCutscene(newTask.Id);
        }

        ListRunning = true;
        Storylines.ClearTempData();
        StartNextCmd();
        ReportStart();
    }

    public void ReceiveCmdEnd(BaseCmd cmd) => StartNextCmd();

    private void StartNextCmd()
    {
        if (!ListRunning || !IsAlive)
        {
            return;
        }

        if (++currentCmdIndex >= commands.Count)
        {
            DecideOnSequels();
        }

        if (currentCmdIndex < commands.Count)
        {
            Start(commands[currentCmdIndex]);
        }
        else
        {
            CMDListFinished();
        }
    }

    private static void Start(BaseCmd command)
    {
        try
        {
            command.StartCmd();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{command}");
            command.EndCmd();
        }
    }

    private void Join(IEnumerable<BaseCmd> joining)
    {
        foreach (var command in joining)
        {
            command.SetupCmdList(this);
            command.ResetCmd();
            commands.Add(command);
        }
    }

    /// <summary>Only once, and before the end of a cutscene that is over at once.</summary>
    private void ReportStart()
    {
        if (startedId is { } id)
        {
            startedId = null;
            CMDListStarted?.Invoke(id);
        }
    }

    private static void LetPlayerPlay(bool allowed) => ServiceManager.FindService<MainUIService>()?.SetPlayButtonsInteractable(allowed);
}
