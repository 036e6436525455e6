namespace Pelorin.Overworld;

public sealed class CharacterBonesService : Component, IService;
