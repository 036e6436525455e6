using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Lets a list be read as one of another type.</summary>
public sealed class CastingList<T>(IList list) : IReadOnlyList<T>
{
    public int Count => list.Count;

    public T this[int index] => (T)list[index]!;

    /// <summary>The list itself where it is of that type.</summary>
    public static IReadOnlyList<T> Of(IList list) => list as IReadOnlyList<T> ?? new CastingList<T>(list);

    public IEnumerator<T> GetEnumerator() => list.Cast<T>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
