namespace Pelorin.Overworld;

/// <summary>Marks something that a character carries.</summary>
public sealed class CharacterAsset : Component;
