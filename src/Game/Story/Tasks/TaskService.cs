using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.Overworld;

public sealed class TaskService : Component, IService
{
    public Task CreateTaskFromId(int id) => new Node($"Task {id}", Node).Add(new Task { Id = id });
}
