namespace Pelorin.Overworld;

public sealed class StartPopupService : Component, IService;
