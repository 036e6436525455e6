namespace Manager;

public sealed class SeasonpassService : Component, IService;
