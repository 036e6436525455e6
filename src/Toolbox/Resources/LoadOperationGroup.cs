using System.Collections;

namespace Vostrel.Services.ResourceManagement;

/// <summary>Tells when the last of several loads has ended. They may be listed: <c>new LoadOperationGroup { room, dog }</c>.</summary>
public sealed class LoadOperationGroup : IPending, IEnumerable
{
    private int pending;

    /// <summary>Raised again when loads that were added later have ended too.</summary>
    public event Action? AllDone;

    bool IPending.IsFinished => pending == 0;

    /// <summary>One that has ended already is not waited for.</summary>
    public void Add<T>(AssetLoadOperation<T> operation) where T : class
    {
        if (operation.IsDone)
        {
            return;
        }

        pending++;
        operation.OnDone += _ => CountDone();
    }

    IEnumerator IEnumerable.GetEnumerator() =>
        throw new NotSupportedException("IEnumerator is only implemented for the collection initializer syntax.");

    private void CountDone()
    {
        pending--;
        if (pending == 0)
        {
            AllDone?.Invoke();
        }
    }
}
