namespace Vostrel.Engine.Assets;

/// <summary>One asset on its way. <see cref="Asset"/> stays none if there is no such asset or it can't be read.</summary>
public sealed class AssetLoad<T> : IPending, IQueuedLoad where T : class
{
    private readonly Task<T?> _loading;
    private readonly Action<T?>? _done;

    internal AssetLoad(Task<T?> loading, Action<T?>? done)
    {
        _loading = loading;
        _done = done;
    }

    public bool IsFinished { get; private set; }

    public T? Asset { get; private set; }

    Task IQueuedLoad.Loading => _loading;

    void IQueuedLoad.Complete()
    {
        Asset = _loading.Result;
        IsFinished = true;
        _done?.Invoke(Asset);
    }
}
