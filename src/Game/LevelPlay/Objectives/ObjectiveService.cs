namespace Pelorin.BubbleMinigame;

public sealed class ObjectiveService : Component, IService;
