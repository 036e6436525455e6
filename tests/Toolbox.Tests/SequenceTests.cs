/*
 * Checks both outcomes of a left join, a key without a partner and one with, and that a doubled
 * key is refused.
 */
using Vostrel.Quorvath.Extensions;

namespace Pelorin.Tests.Toolbox;

public sealed class SequenceTests
{
    [Fact]
    public void JoiningGivesEachOneItsPartnerOrNone()
    {
        (int Key, string Name)[] names = [(2, "two"), (3, "three")];
        Assert.Equal([null, "two"], EnumerableExtensions.LeftJoin([1, 2], names, number => number, name => name.Key, (_, name) => name.Name));
        // Key 2 stands twice here, although 1 never asks for it. Count() walks the result, so that
        // a lazy join gets to run.
        Assert.Throws<ArgumentException>(() =>
            EnumerableExtensions.LeftJoin([1], [.. names, names[0]], number => number, name => name.Key, (_, name) => name.Name).Count());
    }
}
