using System.Runtime.CompilerServices;

namespace Vostrel.Engine;

/// <summary>
/// The active components of one type, by their order number, then in the order in which they became active.
/// A loop over it skips what leaves meanwhile and does not reach what joins meanwhile.
/// </summary>
public abstract class ActiveSet
{
    internal abstract void Add(Component component, int[] places, int slot);

    internal abstract void Remove(int order, int place);
}

public sealed class ActiveSet<T> : ActiveSet where T : class
{
    private Bucket[] buckets = [];
    private int loops;

    public int Count { get; private set; }

    public T? First
    {
        get
        {
            foreach (var item in this)
            {
                return item;
            }

            return null;
        }
    }

    internal override void Add(Component component, int[] places, int slot)
    {
        var bucket = FindBucket(component.CallOrder);
        if (bucket.Count == bucket.Items.Length)
        {
            MakeRoom(bucket);
        }

        bucket.Items[bucket.Count] = new Item((T)(object)component, places, slot);
        places[slot] = bucket.Count++;
        Count++;
    }

    internal override void Remove(int order, int place)
    {
        var bucket = FindBucket(order);
        bucket.Items[place] = default;
        bucket.Holes++;
        Count--;
    }

    public Enumerator GetEnumerator()
    {
        if (loops++ == 0)
        {
            foreach (var bucket in buckets)
            {
                bucket.Close();
            }
        }

        return new Enumerator(this);
    }

    /// <summary>Nobody may ever loop over the set, so what has left it has to make room here, too.</summary>
    private void MakeRoom(Bucket bucket)
    {
        if (loops == 0 && bucket.Holes > bucket.Count / 2)
        {
            bucket.Close();
        }
        else
        {
            Array.Resize(ref bucket.Items, bucket.Count * 2);
        }
    }

    private Bucket FindBucket(int order)
    {
        var index = 0;
        while (index < buckets.Length && buckets[index].Order < order)
        {
            index++;
        }

        if (index == buckets.Length || buckets[index].Order != order)
        {
            // Loops go on with those that they began with.
            buckets = [.. buckets[..index], new Bucket(order), .. buckets[index..]];
        }

        return buckets[index];
    }

    private readonly record struct Item(T? Component, int[] Places, int Slot);

    private sealed class Bucket(int order)
    {
        public Item[] Items = new Item[8];
        public int Count;
        public int Holes;
        public int Limit;

        public int Order => order;

        /// <summary>Moves all together, keeping their order, and sets how far the next loops go.</summary>
        public void Close()
        {
            if (Holes > 0)
            {
                var kept = 0;
                for (var i = 0; i < Count; i++)
                {
                    var item = Items[i];
                    if (item.Component == null)
                    {
                        continue;
                    }

                    item.Places[item.Slot] = kept;
                    Items[kept++] = item;
                }

                Array.Clear(Items, kept, Count - kept);
                Count = kept;
                Holes = 0;
            }

            Limit = Count;
        }
    }

    public struct Enumerator(ActiveSet<T> set) : IDisposable
    {
        private readonly Bucket[] buckets = set.buckets;
        private int bucket;
        private int item = -1;

        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            for (; bucket < buckets.Length; bucket++, item = -1)
            {
                var items = buckets[bucket];
                while (++item < items.Limit)
                {
                    if (items.Items[item].Component is { } component)
                    {
                        Current = component;
                        return true;
                    }
                }
            }

            return false;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly void Dispose() => set.loops--;
    }
}

/// <summary>One list for each tracked type, kept up to date as components become active and cease to be.</summary>
public sealed class ActiveComponents
{
    private ActiveSet?[] sets = [];

    /// <summary>Grows whenever a component of a tracked type becomes active or ceases to be.</summary>
    public int Version { get; private set; }

    public ActiveSet<T> Of<T>() where T : class => (ActiveSet<T>)SetOf(TrackedNumber<T>.Type);

    internal void Add(Component component, ComponentKind kind, int[] places)
    {
        Version++;
        for (var i = 0; i < places.Length; i++)
        {
            SetOf(kind.TrackedTypes[i]).Add(component, places, i);
        }
    }

    internal void Remove(ComponentKind kind, int[] places)
    {
        Version++;
        for (var i = 0; i < places.Length; i++)
        {
            SetOf(kind.TrackedTypes[i]).Remove(kind.Order, places[i]);
        }
    }

    private ActiveSet SetOf(TrackedType type)
    {
        if (type.Number >= sets.Length)
        {
            Array.Resize(ref sets, type.Number + 8);
        }

        return sets[type.Number] ??= type.MakeSet();
    }

    private static class TrackedNumber<T>
    {
        public static readonly TrackedType Type = typeof(T).IsDefined(typeof(TrackedAttribute), inherit: false)
            ? TrackedType.Of(typeof(T))
            : throw new InvalidOperationException($"{typeof(T).Name} is not marked as tracked.");
    }
}
