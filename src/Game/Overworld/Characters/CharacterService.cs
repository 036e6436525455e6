namespace Pelorin.Overworld;

public sealed class CharacterService : Component, IService;
