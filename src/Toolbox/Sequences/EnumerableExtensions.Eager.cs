/*
 * Holds the helpers that read their sequence during the call and not when a result is used, so an
 * endless sequence would keep most of them from returning. MinOrDefault rests on MinMax, which
 * finds both ends in one pass and returns null for an empty sequence. The two AwaitParallel
 * methods share one Task.WhenAll.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vostrel.Quorvath.Extensions;

/// <summary>Counts, finds and gathers at once.</summary>
public static partial class EnumerableExtensions
{
    public static int Count<T>(this IEnumerable<T> collection, T target) =>
        collection.Count(element => EqualityComparer<T>.Default.Equals(element, target));

    /// <summary>
    /// Stops at the first element that fails: for [2, 4, 5, 6] and "is even" the result is 2, not
    /// 3.
    /// </summary>
    public static int CountWhile<T>(this IEnumerable<T> collection, Func<T, bool> predicate) => collection.TakeWhile(predicate).Count();

    /// <summary>
    /// CountBy is lazy; ToArray makes it count now, so later changes to the collection don't show.
    /// </summary>
    public static IEnumerable<KeyValuePair<T, int>> CountOccurrences<T>(this IEnumerable<T> collection, IEqualityComparer<T>? comparer = null)
        where T : notnull => collection.CountBy(element => element, comparer).ToArray();

    public static void ForEach<T>(this IEnumerable<T> collection, Action<T> callback)
    {
        foreach (var element in collection)
        {
            callback(element);
        }
    }

    /// <summary>
    /// Reads no further than the first match. On false, result is only the default value and says
    /// nothing.
    /// </summary>
    public static bool TryFind<T>(this IEnumerable<T> collection, Func<T, bool> predicate, [MaybeNullWhen(false)] out T result)
    {
        foreach (var element in collection)
        {
            if (predicate(element))
            {
                result = element;
                return true;
            }
        }

        result = default;
        return false;
    }

    /// <summary>The default value where there are no elements; elements that are none are a mistake.</summary>
    public static T? MinOrDefault<T>(this IEnumerable<T> source) where T : IComparable<T>
    {
        ArgumentNullException.ThrowIfNull(source);
        // The check runs as MinMax reads the elements. Without it the default comparer would rank
        // null below everything and return it as the smallest.
        return source.Select(element => element is null ? throw new InvalidOperationException("Element must not be null.") : element)
            .MinOrDefault(Comparer<T>.Default);
    }

    /// <summary>The default value where there are no elements. The first of several smallest ones wins.</summary>
    public static T? MinOrDefault<T>(this IEnumerable<T> source, IComparer<T>? comparer)
    {
        ArgumentNullException.ThrowIfNull(source);
        // The nullable pair tells "no elements" from a smallest element that equals the default:
        // [0, 5] has ends, [] has none.
        return source.MinMax(comparer ?? Comparer<T>.Default) is { } ends ? ends.Min : default;
    }

    public static (T Min, T Max)? MinMax<T>(this IEnumerable<T> collection) => collection.MinMax(Comparer<T>.Default);

    public static (T Min, T Max)? MinMax<T>(this IEnumerable<T> collection, IComparer<T> comparer)
    {
        (T Min, T Max)? ends = null;
        foreach (var element in collection)
        {
            // The first element is both ends. [3, 1, 2] goes (3, 3), (1, 3), (1, 3). Strict
            // comparisons let the first of equal elements stay.
            ends = ends is not var (min, max) ? (element, element)
                : (comparer.Compare(element, min) < 0 ? element : min, comparer.Compare(element, max) > 0 ? element : max);
        }

        return ends;
    }

    /// <summary>
    /// Reads at most maxSize elements, so it also suits endless sequences. A shorter sequence is
    /// returned whole, and 0 gives an empty array.
    /// </summary>
    public static T[] ToArray<T>(this IEnumerable<T> collection, int maxSize)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxSize);
        return [.. collection.Take(maxSize)];
    }

    /// <summary>
    /// The comparer goes to both steps, so that lookups in the dictionary treat keys as equal just
    /// as the grouping did. Within an array the elements keep their order.
    /// </summary>
    public static IReadOnlyDictionary<TKey, TValue[]> ToArrays<TKey, TValue>(
        this IEnumerable<TValue> collection, Func<TValue, TKey> keySelector, IEqualityComparer<TKey>? comparer = null)
        where TKey : notnull => collection.GroupBy(keySelector, comparer).ToDictionary(group => group.Key, group => group.ToArray(), comparer);

    /// <summary>Blocks the calling thread until all are done.</summary>
    public static T[] AwaitParallel<T>(this IEnumerable<Task<T>> collection)
    {
        var all = collection.AwaitParallelAsync();
        // If a task fails, Wait throws an AggregateException around its error.
        all.Wait();
        return all.Result;
    }

    /// <summary>
    /// Results stand in the order of the tasks, not in that in which they end.
    /// </summary>
    public static Task<T[]> AwaitParallelAsync<T>(this IEnumerable<Task<T>> collection) => System.Threading.Tasks.Task.WhenAll(collection);
}
