/*
 * Repeats a sequence a number of times or without end. Both ways check the RepeatAssume value at
 * the call and leave the work to a local iterator, which takes one pass after another from Passes.
 * The assumption decides how a pass is made: from a kept copy, by enumerating the source again, or
 * by resetting one enumerator. CombinationsWith uses Passes in the same way.
 */
namespace Vostrel.Quorvath.Extensions;

/// <summary>Goes through a sequence several times.</summary>
public static partial class EnumerableExtensions
{
    public static IEnumerable<T> Repeat<T>(this IEnumerable<T> collection, int repetitions, RepeatAssume assume = RepeatAssume.Nothing)
    {
        // Outside the iterator, so that a bad value throws at the call and not at the first read.
        Check(assume, nameof(assume));
        return Go();

        IEnumerable<T> Go()
        {
            using var passes = new Passes<T>(collection, assume);
            // [1, 2] with 3 repetitions gives 1, 2, 1, 2, 1, 2. Zero or less gives nothing, yet
            // under RepeatAssume.Nothing the source has been read once by then.
            for (var pass = 0; pass < repetitions; pass++)
            {
                foreach (var element in passes.Next())
                {
                    yield return element;
                }
            }
        }
    }

    public static IEnumerable<T> RepeatAssumeNothing<T>(this IEnumerable<T> collection, int repetitions) =>
        collection.Repeat(repetitions, RepeatAssume.Nothing);

    public static IEnumerable<T> RepeatAssumeMultipleEnumerations<T>(this IEnumerable<T> collection, int repetitions) =>
        collection.Repeat(repetitions, RepeatAssume.MultipleEnumerations);

    public static IEnumerable<T> RepeatAssumeEnumeratorReset<T>(this IEnumerable<T> collection, int repetitions) =>
        collection.Repeat(repetitions, RepeatAssume.EnumeratorReset);

    /// <summary>Ends only where there is nothing to repeat.</summary>
    public static IEnumerable<T> RepeatForever<T>(this IEnumerable<T> collection, RepeatAssume assume = RepeatAssume.Nothing)
    {
        Check(assume, nameof(assume));
        return Go();

        IEnumerable<T> Go()
        {
            using var passes = new Passes<T>(collection, assume);
            // A pass counts as empty until it yields an element. One without any ends the loop,
            // which would otherwise spin forever without a result.
            for (var isEmpty = false; !isEmpty;)
            {
                isEmpty = true;
                foreach (var element in passes.Next())
                {
                    isEmpty = false;
                    yield return element;
                }
            }
        }
    }

    public static IEnumerable<T> RepeatForeverAssumeNothing<T>(this IEnumerable<T> collection) => collection.RepeatForever(RepeatAssume.Nothing);

    public static IEnumerable<T> RepeatForeverAssumeMultipleEnumerations<T>(this IEnumerable<T> collection) =>
        collection.RepeatForever(RepeatAssume.MultipleEnumerations);

    public static IEnumerable<T> RepeatForeverAssumeEnumeratorReset<T>(this IEnumerable<T> collection) =>
        collection.RepeatForever(RepeatAssume.EnumeratorReset);

    /// <summary>Reads a sequence again and again, as far as it allows that.</summary>
    private sealed class Passes<T>(IEnumerable<T> source, RepeatAssume assume) : IDisposable
    {
        /// <summary>
        /// Reads the whole source when Passes is built, which happens at the first read of the
        /// result. The source is read only once, but it has to end.
        /// </summary>
        private readonly List<T> kept = assume == RepeatAssume.Nothing ? [.. source] : [];
        /// <summary>
        /// One enumerator serves all passes, so Passes owns it and disposes it.
        /// </summary>
        private readonly IEnumerator<T>? enumerator = assume == RepeatAssume.EnumeratorReset ? source.GetEnumerator() : null;

        public IEnumerable<T> Next() => assume switch
        {
            RepeatAssume.Nothing => kept,
            RepeatAssume.MultipleEnumerations => source,
            _ => ReadAndReset(enumerator!),
        };

        public void Dispose() => enumerator?.Dispose();

        /// <summary>
        /// Reset runs only when a pass has been read to its end, and also after the last pass.
        /// Enumerators of iterator methods throw NotSupportedException there, so such sources need
        /// another assumption.
        /// </summary>
        private static IEnumerable<T> ReadAndReset(IEnumerator<T> enumerator)
        {
            while (enumerator.MoveNext())
            {
                yield return enumerator.Current;
            }

            enumerator.Reset();
        }
    }
}
