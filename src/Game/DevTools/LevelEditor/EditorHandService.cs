namespace Pelorin.LevelEditor;

public sealed class EditorHandService : Component, IService;
