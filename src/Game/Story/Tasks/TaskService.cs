namespace Pelorin.Overworld;

public sealed class TaskService : Component, IService;
