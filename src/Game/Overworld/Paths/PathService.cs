namespace Pelorin.Overworld;

public sealed class PathService : Component, IService;
