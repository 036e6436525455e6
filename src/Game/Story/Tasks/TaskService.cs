using System.Text.Json;

namespace Pelorin.Overworld;

/// <summary>Knows which pieces of the story the player can buy now, and which have been played.</summary>
public sealed class TaskService : Component, IService, IStatNotifier
{
    private readonly Dictionary<int, Task> createdTasks = [];

    /// <summary>Other tasks are on offer.</summary>
    public event Action? OnTasksCreated;

    public event PlayerStatArgs? EventPlayerActionDone;

    public IReadOnlyList<Task> AvailableTasks { get; private set; } = [];

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    public void OnAllRegistered() => Cutscenes.CMDListEnded += CreateTasks;

    public void OnAfterSceneChanged()
    {
        if (PelorinSceneService.IsInClinic && !Cutscenes.ListRunning)
        {
            CreateTasks(CutsceneAccount.NoCutscene);
        }
    }

    /// <summary>Puts the tasks on offer that the player has come to.</summary>
    /// <param name="lastId">The cutscene that is over. Should it be on offer again, then as a new task.</param>
    public void CreateTasks(int lastId)
    {
        TryDestroyTask(lastId);
        var started = Account.GetStartedCutscene();
        AvailableTasks =
        [
            .. Account.GetAvailableCutscenes().Concat(started == CutsceneAccount.NoCutscene ? [] : [started]).Select(GetOrCreateTask).OfType<Task>(),
        ];
        OnTasksCreated?.Invoke();
    }

    /// <summary>None for a cutscene that isn't in the sheet, or whose row makes no sense.</summary>
    public Task? GetOrCreateTask(int taskId)
    {
        if (createdTasks.TryGetValue(taskId, out var known) && known.IsAlive)
        {
            return known;
        }

        if (Config.Get<CutsceneTemplate>(ConfigIds.CutsceneTemplate, taskId) is not { } row)
        {
            Log.Error($"There is no cutscene {taskId}.");
            return null;
        }

        var task = new Node($"Task {taskId}", Node).Add<Task>();
        try
        {
            task.Setup(row);
        }
        catch (JsonException exception)
        {
            Log.Error($"Cutscene {taskId} can't be offered: {exception.Message}");
            task.Node.Destroy();
            return null;
        }

        return createdTasks[taskId] = task;
    }

    /// <summary>Those that the end of this one brings.</summary>
    public List<Task> GetUnlockedTasks(Task task) => [.. task.UnlocksIds.Select(GetOrCreateTask).OfType<Task>()];

    /// <inheritdoc cref="GetOrCreateTask"/>
    public Task? CreateTaskFromId(int id) => GetOrCreateTask(id);

    public bool TryDestroyTask(int taskId)
    {
        if (!createdTasks.Remove(taskId, out var task))
        {
            return false;
        }

        task.Node.Destroy();
        return true;
    }

    /// <summary>This very task: a new one of the same cutscene stays.</summary>
    public void DeleteTask(Task task)
    {
        if (createdTasks.GetValueOrDefault(task.Id) == task)
        {
            createdTasks.Remove(task.Id);
        }

        task.Node.Destroy();
    }

    /// <summary>The cutscene is over: others become available.</summary>
    public void AddFinishedTask(Task task)
    {
        var finished = Account.GetFinishedCutscenes();
        Account.SaveTogether(() =>
        {
            Account.SetAvailableCutscenes([.. Account.GetAvailableCutscenes().Where(id => id != task.Id).Union(task.UnlocksIds.Except(finished))]);
            Account.SetFinishedCutscenes([.. finished.Union([task.Id])]);
        });
        EventPlayerActionDone?.Invoke(new(StatAction.Play, StatTarget.Cutscene, task.Id), gain: 1);
    }

    public bool CanPlayerAffordAnyCurrentTasks() => AvailableTasks.Any(task => task.TaskCost <= Account.GetPlayerStars());

    /// <summary>What the cheapest task costs; 0 where there is none.</summary>
    public int GetSmallestNeededStarCount() => AvailableTasks.Select(task => task.TaskCost).DefaultIfEmpty().Min();
}
