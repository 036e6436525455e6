/*
 * Checks that the pool never has one object in two hands, and that it resets an object before
 * handing it out again.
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
        // A second release of the same object must not make it free twice.
        pool.Release(second);

        Assert.Same(second, pool.Allocate());
        Assert.Same(first, pool.Allocate());
        // Nothing is free by now, so a third object is made, hence the count of 3.
        Assert.NotSame(second, pool.Allocate());
        Assert.Equal((3, 0), (pool.Count, pool.FreeCount));
    }

    [Fact]
    public void WhatIsUsedAgainIsAsNew()
    {
        var pool = new Pool<List<int>>(() => [], list => list.Clear());
        var list = pool.Allocate();
        list.Add(1);
        pool.Release(list);
        Assert.Empty(pool.Allocate());

        list.Add(2);
        // Releasing a foreign list must not touch this one, which keeps its 2.
        pool.Release([]);
        Assert.Single(list);
    }
}
