namespace Vostrel.Engine.Assets;

/// <summary>All assets of a folder on their way, in the order of their names.</summary>
public sealed class AssetGroupLoad<T> : IPending, IQueuedLoad where T : class
{
    private readonly List<(string Name, T Asset)> assets = [];
    private readonly int count;
    private int loaded;

    internal AssetGroupLoad(int count) => this.count = count;

    public bool IsFinished { get; private set; }

    /// <summary>From 0 to 1; what can't be loaded counts too.</summary>
    public float Progress => count == 0 ? 1 : (float)loaded / count;

    public IReadOnlyList<(string Name, T Asset)> Assets => assets;

    // Queued behind its members.
    Task IQueuedLoad.Loading => Task.CompletedTask;

    void IQueuedLoad.Complete() => IsFinished = true;

    internal void Add(string name, T? asset)
    {
        loaded++;
        if (asset is not null)
        {
            assets.Add((name, asset));
        }
    }
}
