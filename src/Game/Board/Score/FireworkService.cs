namespace Pelorin.BubbleMinigame;

public sealed class FireworkService : Component, IService;
