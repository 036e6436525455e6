namespace Vostrel.Engine.Tests;

/// <summary>What code leaves behind on its thread.</summary>
internal static class Garbage
{
    /// <summary>In bytes, where the same is done three times: the runtime itself makes a little now and then.</summary>
    public static long Of(Action work)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 3; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
