namespace Pelorin.Overworld;

public sealed class EnvironmentService : Component, IService;
