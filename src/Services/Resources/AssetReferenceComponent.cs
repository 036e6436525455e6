namespace Vostrel.Services.ResourceManagement;

/// <summary>Names an asset in a scene or template without loading it.</summary>
public sealed record AssetReferenceComponent(string RuntimeKey);
