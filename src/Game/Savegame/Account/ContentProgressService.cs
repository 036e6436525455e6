namespace Pelorin.Manager;

public sealed class ContentProgressService : Component, IService;
