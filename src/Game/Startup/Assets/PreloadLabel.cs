namespace Assets.Scripts.AddressableAssets;

/// <summary>A bundle that must be there before the game is played. Lower orders come first, equal ones together.</summary>
public readonly record struct PreloadLabel(string Label, int Order);
