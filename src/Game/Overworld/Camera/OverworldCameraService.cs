namespace Pelorin.Overworld;

public sealed class OverworldCameraService : Component, IService;
