namespace Pelorin.BubbleMinigame;

public sealed class PadlockAndKeyService : Component, IService;
