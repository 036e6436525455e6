using System.Collections;

namespace Pelorin;

/// <summary>Shows what a selector makes of a list, always as that is now. Nobody can change it from here.</summary>
public sealed class SelectorReadonlyList<TIn, TOut>(IReadOnlyList<TIn> list, Func<TIn, TOut> selector) : IReadOnlyList<TOut>
{
    public int Count => list.Count;

    public TOut this[int index] => selector(list[index]);

    /// <summary>The first place of the item, or -1.</summary>
    public int IndexOf(TOut item)
    {
        for (var i = 0; i < Count; i++)
        {
            if (EqualityComparer<TOut>.Default.Equals(this[i], item))
            {
                return i;
            }
        }

        return -1;
    }

    public IEnumerator<TOut> GetEnumerator() => list.Select(selector).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
