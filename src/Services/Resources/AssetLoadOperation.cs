namespace Vostrel.Services.ResourceManagement;

/// <summary>One asset on its way. <see cref="Asset"/> stays none if there is no such asset.</summary>
public sealed class AssetLoadOperation<T> : IPending where T : class
{
    /// <summary>Raised once, and never within the call that began the load.</summary>
    public event Action<AssetLoadOperation<T>>? OnDone;

    public T? Asset { get; set; }

    public bool IsDone { get; private set; }

    bool IPending.IsFinished => IsDone;

    public void LoadingDone()
    {
        IsDone = true;
        OnDone?.Invoke(this);
    }
}
