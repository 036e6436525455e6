namespace Pelorin.PelorinEditor;

public sealed class CutscenePreviewService : Component, IService;
