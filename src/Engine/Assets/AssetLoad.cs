namespace Vostrel.Engine.Assets;

/// <summary>One asset on its way. <see cref="Asset"/> stays none if there is no such asset or it can't be read.</summary>
public sealed class AssetLoad<T> : IPending, IQueuedLoad where T : class
{
    private readonly Task<T?> loading;
    private readonly Action<T?>? done;

    internal AssetLoad(Task<T?> loading, Action<T?>? done)
    {
        this.loading = loading;
        this.done = done;
    }

    public bool IsFinished { get; private set; }

    public T? Asset { get; private set; }

    Task IQueuedLoad.Loading => loading;

    void IQueuedLoad.Complete()
    {
        Asset = loading.Result;
        IsFinished = true;
        done?.Invoke(Asset);
    }
}
