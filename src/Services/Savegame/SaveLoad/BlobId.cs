namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Names one saved value.</summary>
public readonly record struct BlobId(BlobType Type, string Id);
