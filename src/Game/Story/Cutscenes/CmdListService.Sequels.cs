namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>Goes on with another cutscene, so that the player sees both as one.</summary>
public sealed partial class CmdListService
{
    private readonly List<Task> playedTasks = [];
    private readonly List<TriggerCutsceneCMD> undecided = [];

    /// <summary>Puts the commands of another cutscene behind those that play. Between the two the light stays out, and the interface away.</summary>
    public void AppendAdditionalCutsceneCMDs(int cutsceneId)
    {
        if (Tasks.CreateTaskFromId(cutsceneId) is not { } sequel || IsPartOfThis(sequel))
        {
            Log.Error($"Cutscene {task?.Id} can't go on with {cutsceneId}.");
            return;
        }

        var joining = sequel.GetCMDs().ToList();
        if (joining.FindIndex(command => command is FadeOutCmd) is >= 0 and var dark)
        {
            joining.RemoveAt(dark);
        }

        if (commands.FindLastIndex(command => command is FadeInCmd) is >= 0 and var light)
        {
            commands.RemoveAt(light);
            currentCmdIndex -= light <= currentCmdIndex ? 1 : 0;
        }

        var back = commands.FindLastIndex(command => command is SetUICMD { Data.SetUI: true });
        if (back > currentCmdIndex)
        {
            commands.RemoveAt(back);
        }

        Join([new SequelCmd(sequel), .. joining]);
    }

    /// <summary>It has started; what follows it may start before it decides.</summary>
    internal void Expect(TriggerCutsceneCMD trigger) => undecided.Add(trigger);

    internal void Decide(TriggerCutsceneCMD trigger)
    {
        if (undecided.Remove(trigger) && trigger.IsDue)
        {
            AppendAdditionalCutsceneCMDs(trigger.Data.CutsceneId);
        }
    }

    /// <summary>What would come after this is left out. It may be over already.</summary>
    internal void DropRest()
    {
        if (ListRunning)
        {
            commands.RemoveRange(currentCmdIndex + 1, commands.Count - currentCmdIndex - 1);
        }
    }

    /// <summary>At the last moment: without a sequel the cutscene ends now.</summary>
    private void DecideOnSequels()
    {
        while (undecided.Count > 0)
        {
            Decide(undecided[0]);
        }
    }

    /// <summary>Nothing goes on with itself for ever.</summary>
    private bool IsPartOfThis(Task sequel) =>
        sequel == task || playedTasks.Contains(sequel) || commands.Exists(command => command is SequelCmd { Next: var next } && next == sequel);

    private void BeginSequel(Task sequel)
    {
        var played = task!;
        playedTasks.Add(played);
        task = sequel;
        KeepResults(played, sequel.Id);
    }

    /// <summary>Stands between two cutscenes.</summary>
    private sealed class SequelCmd : BaseCmd
    {
        public SequelCmd(Task next)
        {
            Next = next;
            IsWaitingCmd = true;
        }

        public Task Next { get; }

        protected override void Act() => ListService.BeginSequel(Next);
    }
}
