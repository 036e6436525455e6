namespace Pelorin;

/// <summary>Keeps things for their next use instead of making new ones. What has rested longest goes first.</summary>
/// <param name="reset">Takes back what its last user did to a thing.</param>
public sealed class Pool<T>(Func<T> make, Action<T>? reset = null) where T : class
{
    private readonly Queue<T> free = [];
    private readonly HashSet<T> used = [];

    public int FreeCount => free.Count;

    /// <summary>All that were ever made.</summary>
    public int Count => free.Count + used.Count;

    /// <summary>Makes as many beforehand as are likely to be needed.</summary>
    public void Fill(int count)
    {
        while (free.Count < count)
        {
            free.Enqueue(make());
        }
    }

    public T Allocate()
    {
        var member = free.TryDequeue(out var rested) ? rested : make();
        used.Add(member);
        return member;
    }

    /// <summary>Releasing it once more does nothing: nobody may get what another one uses.</summary>
    public void Release(T member)
    {
        if (used.Remove(member))
        {
            reset?.Invoke(member);
            free.Enqueue(member);
        }
    }
}
