using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>
/// One step of a cutscene. It lets the next one start before it does its own work, or afterwards if the story waits for
/// it. Whatever its data say and whatever fails, it comes to an end.
/// </summary>
public abstract class BaseCmd
{
    /// <summary>Only a few commands may let the story wait longer.</summary>
    private const float LongestSeconds = 30;

    private CmdListService? listService;

    /// <summary>The story goes on only when this has ended.</summary>
    public bool IsWaitingCmd { get; protected set; }

    public CharacterId Character { get; protected set; }

    public bool CMDStarted { get; private set; }

    public bool CMDExecuted { get; private set; }

    protected int CutsceneId { get; private set; }

    protected CmdListService ListService => listService!;

    /// <summary>It waits for the player or for a download, and sees to its own end.</summary>
    protected virtual bool MayTakeLong => false;

    public virtual void Setup(string jsonData, int cutsceneId) => CutsceneId = cutsceneId;

    public void SetupCmdList(CmdListService runner) => listService = runner;

    public void ResetCmd() => CMDStarted = CMDExecuted = false;

    public virtual void StartCmd()
    {
        CMDStarted = true;
        if (!IsWaitingCmd)
        {
            EndCmd();
        }

        var work = ListService.Run(Play());
        if (IsWaitingCmd)
        {
            ListService.Run(EndAfter(work));
        }
    }

    /// <summary>Lets the next command start, once.</summary>
    public void EndCmd()
    {
        if (!CMDExecuted)
        {
            CMDExecuted = true;
            ListService.ReceiveCmdEnd(this);
        }
    }

    /// <summary>Stores what the cutscene leaves behind, without showing it.</summary>
    public virtual void SkipCmd() => Log.Info($"Skip CMD: {this}");

    public override string ToString() => $"{GetType().Name} in cutscene {CutsceneId}";

    /// <summary>What it does. The first step runs in the frame in which it starts.</summary>
    protected virtual IEnumerator Play()
    {
        Act();
        yield break;
    }

    /// <summary>For what is done at once.</summary>
    protected virtual void Act()
    {
    }

    /// <summary>Data that make no sense cost one command, not the story.</summary>
    protected void Report(string problem) => Log.Error($"{this}: {problem}");

    private IEnumerator EndAfter(Routine work)
    {
        var clock = Runtime.Current.Clock;
        var end = clock.Now + LongestSeconds;
        while (work.IsRunning && (MayTakeLong || clock.Now < end))
        {
            yield return null;
        }

        if (work.IsRunning)
        {
            Report("the story goes on without its end.");
        }

        EndCmd();
    }
}
