/*
 * Kills the program at arbitrary moments and before single changes of the disk, then checks what
 * is left. One test runs SaveWithoutPause in a process of its own and compares the last number
 * printed with the file; the other copies the folder before each change and starts a game from
 * every copy. In both, the disk may be one step ahead of what is known to be saved, but not
 * behind.
 */
using System.Diagnostics;

namespace Pelorin.Tests.Savegame;

/// <summary>A program that is killed loses the save that it was in, and nothing else.</summary>
public sealed class KillTests
{
    [Fact]
    public void AtAnyMoment()
    {
        Parallel.For(0, 5, new ParallelOptions { MaxDegreeOfParallelism = 5 }, lane =>
        {
            using var machine = new Machine();
            var random = new Random(lane);
            for (var i = 0; i < 10; i++)
            {
                var last = KillAfter(TimeSpan.FromMilliseconds(random.NextDouble() * 40), machine.Folder);

                var file = new LocalSavegameFile(new DataFolder(machine.Folder), TimeProvider.System).Read();
                // The number is printed after Save has returned. With 17 printed last, the file
                // holds 17, or 18 if the kill fell between saving and printing.
                Assert.InRange(file.Blobs[SaveWithoutPause.Counter].Read<int>(), last, last + 1);
            }
        });
    }

    [Fact]
    public void BeforeEachStepThatChangesTheDisk()
    {
        using var machine = new Machine();
        var killed = new List<(Machine Machine, int Levels, int Coins)>();
        var (levels, coins) = (0, 0);
        for (var start = 1; start <= 2; start++)
        {
            // The lambda reads levels and coins when the change happens, so each copy carries the
            // values that had to be on the disk by then.
            var account = machine.Start(() => machine.BeforeEachChangeOfTheDisk(() => killed.Add((machine.Copy(), levels, coins))));
            account.SetFinishedLevels([.. account.GetFinishedLevels(), start]);
            levels = start;
            machine.StepSeconds(1);
            account.SetPlayerCoins(1000 * start);
            machine.Quit();
            coins = 1000 * start;
        }

        // Without any copies the loop below would pass and test nothing.
        Assert.True(killed.Count > 20, $"{killed.Count} steps are too few for two games.");
        Parallel.ForEach(killed, new ParallelOptions { MaxDegreeOfParallelism = 4 }, moment =>
        {
            using var copy = moment.Machine;
            var account = copy.Start();
            Assert.InRange(account.GetFinishedLevels().Count, moment.Levels, moment.Levels + 1);
            Assert.InRange(account.GetPlayerCoins(), moment.Coins, moment.Coins + 1000);
        });
    }

    /// <summary>The last number that the program says it has saved.</summary>
    private static int KillAfter(TimeSpan time, string folder)
    {
        var program = typeof(KillTests).Assembly.Location;
        using var process = Process.Start(new ProcessStartInfo("dotnet", [program, "save-without-pause", folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,

            // The pipes for debuggers would outlive the program.
            Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
        })!;
        // Waiting for the first number puts the delay into the saving loop instead of the start of
        // the program.
        var last = ReadNumber(process);
        Thread.Sleep(time);
        process.Kill();
        // Numbers printed before the kill may still be in the pipe, and the last of them counts.
        while (process.StandardOutput.ReadLine() is { } line)
        {
            last = int.TryParse(line, out var number) ? number : last;
        }

        return last;
    }

    private static int ReadNumber(Process process)
    {
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (int.TryParse(line, out var number))
            {
                return number;
            }
        }

        throw new InvalidOperationException(process.StandardError.ReadToEnd());
    }
}
