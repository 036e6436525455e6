namespace Pelorin.LevelEditor;

public sealed class BoosterToggleService : Component, IService;
