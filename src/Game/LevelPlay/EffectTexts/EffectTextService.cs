namespace Pelorin.BubbleMinigame;

public sealed class EffectTextService : Component, IService;
