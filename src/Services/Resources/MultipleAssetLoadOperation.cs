namespace Vostrel.Services.ResourceManagement;

/// <summary>Several assets on their way, each with the place that its key had in the request.</summary>
public sealed class MultipleAssetLoadOperation<T>(int assetCount) : IPending where T : class
{
    private readonly T?[] assets = new T?[assetCount];
    private int finished;

    public Action<float>? OnCurrentLoadingPercentChanged { get; set; }

    public Action<MultipleAssetLoadOperation<T>>? OnDone { get; set; }

    /// <summary>What could not be loaded is none.</summary>
    public IReadOnlyList<T?> Assets => assets;

    public float CurrentLoadingPercent => assets.Length == 0 ? 100 : 100f * finished / assets.Length;

    bool IPending.IsFinished => IsComplete;

    internal bool IsComplete => finished == assets.Length;

    internal void Put(int index, T? asset)
    {
        assets[index] = asset;
        finished++;
        OnCurrentLoadingPercentChanged?.Invoke(CurrentLoadingPercent);
    }

    internal void LoadingDone() => OnDone?.Invoke(this);
}
