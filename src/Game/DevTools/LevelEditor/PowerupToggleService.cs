namespace Pelorin.LevelEditor;

public sealed class PowerupToggleService : Component, IService;
