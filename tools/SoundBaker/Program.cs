/*
 * Bakes sounds and music from the command line, ending with 0 when done and 1 on wrong usage or
 * reported faults.
 */
using System.Diagnostics;
using Pelorin.SoundBaker;
using Pelorin.SoundBaker.Music;

if (args is not ["bake", var scores, var output, var cache])
{
    Console.Error.WriteLine("usage: SoundBaker bake SCORES OUTPUT CACHE   writes every sound and all music of the game");
    return 1;
}

// The catch takes a failure only if all that it holds are Faults; anything else stays unhandled.
try
{
    var clock = Stopwatch.StartNew();
    Bake.All(ToolArgument.Folder(scores), output, cache);
    Console.WriteLine($"Sounds baked in {clock.Elapsed.TotalSeconds:0.0} s.");
    return 0;
}
catch (AggregateException failure) when (failure.InnerExceptions.All(inner => inner is Fault))
{
    Fault.Report([.. failure.InnerExceptions.Cast<Fault>()]);
    return 1;
}
