/*
 * Checks that an object released twice is still handed out only once.
 */
namespace Pelorin.Tests.Helpers;

public sealed class PoolTests
{
    [Fact]
    public void NobodyGetsWhatAnotherOneUses()
    {
        var pool = new Pool<object>(() => new());
        pool.Fill(2);
        var (first, second) = (pool.Allocate(), pool.Allocate());
        pool.Release(second);
        pool.Release(first);
        // Already free, so this must add nothing: the third allocation below has to create an
        // object, which makes three.
        pool.Release(second);

        Assert.Same(second, pool.Allocate());
        Assert.Same(first, pool.Allocate());
        Assert.NotSame(second, pool.Allocate());
        Assert.Equal((3, 0), (pool.Count, pool.FreeCount));
    }
}
