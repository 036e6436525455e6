/*
 * Builds new sequences out of given ones, mostly by thin wrappers around LINQ and by iterators of
 * its own. Work starts when the result is read and is done again for a second reading.
 * CombinationsWith needs its second sequence many times and leaves that to Passes, as Repeat does.
 * The PaddedZip for two sequences calls the one for three, with an empty third.
 */
namespace Vostrel.Quorvath.Extensions;

/// <summary>Joins, pads and filters sequences. Nothing is read before the result is.</summary>
public static partial class EnumerableExtensions
{
    /// <summary>Every element of one with every element of the other.</summary>
    public static IEnumerable<TOut> CombinationsWith<T1, T2, TOut>(
        this IEnumerable<T1> first, IEnumerable<T2> second, Func<T1, T2, TOut> resultSelector, RepeatAssume secondAssume = RepeatAssume.Nothing)
    {
        // Checked here and not in Combine, whose body runs only once the result is read.
        ArgumentNullException.ThrowIfNull(first);
        ArgumentNullException.ThrowIfNull(second);
        ArgumentNullException.ThrowIfNull(resultSelector);
        Check(secondAssume, nameof(secondAssume));
        return Combine();

        IEnumerable<TOut> Combine()
        {
            // Created before first is looked at: under RepeatAssume.Nothing, second is read whole
            // even if first is empty.
            using var passes = new Passes<T2>(second, secondAssume);
            foreach (var one in first)
            {
                // The second sequence turns fastest: [1, 2] with [a, b] gives 1a, 1b, 2a, 2b.
                foreach (var other in passes.Next())
                {
                    yield return resultSelector(one, other);
                }
            }
        }
    }

    /// <summary>As many results as the longest has elements; the others are filled up.</summary>
    public static IEnumerable<TOut> PaddedZip<T1, T2, TOut>(
        this IEnumerable<T1> first, IEnumerable<T2> second, Func<T1?, T2?, TOut> resultFactory, T1? padFirst = default, T2? padSecond = default) =>
        first.PaddedZip(second, Enumerable.Empty<bool>(), (one, other, _) => resultFactory(one, other), padFirst, padSecond);

    /// <inheritdoc cref="PaddedZip{T1,T2,TOut}"/>
    public static IEnumerable<TOut> PaddedZip<T1, T2, T3, TOut>(
        this IEnumerable<T1> first,
        IEnumerable<T2> second,
        IEnumerable<T3> third,
        Func<T1?, T2?, T3?, TOut> resultFactory,
        T1? padFirst = default,
        T2? padSecond = default,
        T3? padThird = default)
    {
        // This method is an iterator itself, so even a null argument shows only at the first read.
        using var ones = first.GetEnumerator();
        using var twos = second.GetEnumerator();
        using var threes = third.GetEnumerator();
        while (true)
        {
            // All three move on in every round before any is tested; joining the calls with ||
            // would skip some of them. MoveNext is called again on sequences that have ended and
            // is expected to stay false.
            var (hasOne, hasTwo, hasThree) = (ones.MoveNext(), twos.MoveNext(), threes.MoveNext());
            if (!hasOne && !hasTwo && !hasThree)
            {
                yield break;
            }

            // [1, 2, 3] with [a] gives (1, a), (2, padSecond), (3, padSecond).
            yield return resultFactory(hasOne ? ones.Current : padFirst, hasTwo ? twos.Current : padSecond, hasThree ? threes.Current : padThird);
        }
    }

    /// <summary>
    /// The compiler can't infer TElement from a constraint, so callers must name both types.
    /// FlattenArrays spares them that for arrays.
    /// </summary>
    public static IEnumerable<TElement> Flatten<TEnum, TElement>(this IEnumerable<TEnum> collection) where TEnum : IEnumerable<TElement> =>
        collection.SelectMany(inner => inner);

    public static IEnumerable<T> FlattenArrays<T>(this IEnumerable<T[]> collection) => collection.SelectMany(inner => inner);

    /// <summary>
    /// Each outer element once, with its partner or none. Two inner ones with the same key are a mistake; the extension of that
    /// name, which .NET has by now, gives both.
    /// </summary>
    public static IEnumerable<TResult> LeftJoin<TOuter, TInner, TKey, TResult>(
        IEnumerable<TOuter> outer,
        IEnumerable<TInner> inner,
        Func<TOuter, TKey> outerKeySelector,
        Func<TInner, TKey> innerKeySelector,
        Func<TOuter, TInner?, TResult> resultSelector)
        where TKey : notnull
    {
        // Reads inner whole at the first read of the result. A key that occurs twice makes
        // ToDictionary throw an ArgumentException.
        var partners = inner.ToDictionary(innerKeySelector);
        foreach (var element in outer)
        {
            // Without a partner the selector gets the default of TInner, which for a value type
            // such as int is 0 and not null.
            yield return resultSelector(element, partners.GetValueOrDefault(outerKeySelector(element)));
        }
    }

    /// <summary>
    /// Removes one value and keeps other duplicates, unlike LINQ's Except for two sequences: [1, 2,
    /// 1, 3] without 2 gives 1, 1, 3.
    /// </summary>
    public static IEnumerable<T> Except<T>(this IEnumerable<T> collection, T value) => collection.Except(value, EqualityComparer<T>.Default);

    public static IEnumerable<T> Except<T>(this IEnumerable<T> collection, T value, IEqualityComparer<T> comparer) =>
        collection.Where(element => !comparer.Equals(element, value));

    public static IEnumerable<T> WhereNot<T>(this IEnumerable<T> collection, Func<T, bool> antiPredicate) =>
        collection.Where(element => !antiPredicate(element));

    /// <summary>
    /// OfType drops null, since null is of no type, and gives the result its non-nullable element
    /// type.
    /// </summary>
    public static IEnumerable<T> WhereNotNull<T>(this IEnumerable<T?> collection) where T : class => collection.OfType<T>();

    /// <summary>
    /// A nullable without a value boxes to null and is dropped as well; the others come out as
    /// plain T.
    /// </summary>
    public static IEnumerable<T> WhereNotNull<T>(this IEnumerable<T?> collection) where T : struct => collection.OfType<T>();

    /// <summary>
    /// Tests and converts in one step. With int.TryParse as selector, "1", "x", "3" gives 1, 3;
    /// what the selector leaves in found on false is never used.
    /// </summary>
    public static IEnumerable<TOut> SelectWhere<TIn, TOut>(this IEnumerable<TIn> collection, TryFindDelegate<TIn, TOut> selector)
    {
        foreach (var element in collection)
        {
            if (selector(element, out var found))
            {
                yield return found;
            }
        }
    }

    /// <summary>
    /// Counts from 0.
    /// </summary>
    public static IEnumerable<(int Index, T Element)> Enumerate<T>(this IEnumerable<T> source) => source.Index();

    /// <summary>Waits for each task when its turn comes, on the calling thread.</summary>
    public static IEnumerable<T> AwaitSequential<T>(this IEnumerable<Task<T>> collection) => collection.Select(task => task.GetAwaiter().GetResult());

    /// <summary>
    /// Stops numbers cast to the enum that name no member. The caller passes the name of its own
    /// parameter, so that the exception points to that one.
    /// </summary>
    private static void Check(RepeatAssume assume, string name)
    {
        if (!Enum.IsDefined(assume))
        {
            throw new ArgumentOutOfRangeException(name, assume, null);
        }
    }
}
