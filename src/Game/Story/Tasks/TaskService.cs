using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.Overworld;

public sealed class TaskService : Component, IService
{
    /// <summary>Other tasks are on offer.</summary>
    public event Action? OnTasksCreated
    {
        add { }
        remove { }
    }

    public IReadOnlyList<Task> AvailableTasks { get; } = [];

    public bool CanPlayerAffordAnyCurrentTasks() => false;

    /// <summary>What the cheapest task costs; 0 where there is none.</summary>
    public int GetSmallestNeededStarCount() => 0;

    public Task CreateTaskFromId(int id) => new Node($"Task {id}", Node).Add(new Task { Id = id });
}
