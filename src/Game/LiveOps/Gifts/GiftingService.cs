namespace Pelorin.Manager;

public sealed class GiftingService : Component, IService;
