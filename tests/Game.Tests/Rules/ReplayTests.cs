/*
 * Replays the drawn levels in a separate process and compares its whole output with fingerprints
 * made here, since .NET seeds string hashes anew per process, which could change an order.
 */
using System.Diagnostics;
using Pelorin.LevelLab.Replays;

namespace Pelorin.Tests.Board;

public sealed class ReplayTests
{
    [Fact]
    public void TheSameSeedAndTapsGiveTheSameEventsInAnotherProcess()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "LevelLab.dll");
        using var other = Process.Start(new ProcessStartInfo("dotnet", [program, "replay", DrawnLevels.Folder]) { RedirectStandardOutput = true })!;
        var replayed = other.StandardOutput.ReadToEnd();

        Assert.Equal(LevelFingerprints.Of(DrawnLevels.All), replayed);
    }
}
