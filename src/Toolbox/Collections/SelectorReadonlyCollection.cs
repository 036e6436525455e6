using System.Collections;

namespace Pelorin;

/// <summary>Shows what a selector makes of a collection, always as that is now. Nobody can change it from here.</summary>
public sealed class SelectorReadonlyCollection<TIn, TOut>(IReadOnlyCollection<TIn> collection, Func<TIn, TOut> selector)
    : IReadOnlyCollection<TOut>
{
    public int Count => collection.Count;

    public IEnumerator<TOut> GetEnumerator() => collection.Select(selector).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
