/*
 * Interrupts saves in two ways and then reads what is left on the disk. One test kills a real
 * child process at random times, the other throws an exception at the first, second, third and
 * later change of the disk until a save gets through. In both, the number found afterwards may be
 * the last confirmed one or one higher, and nothing else.
 */
using System.Diagnostics;
using Vostrel.Engine.Storage;
using Vostrel.Services.Savegame.Submodules.SaveLoad;

namespace Pelorin.Tests.Savegame;

/// <summary>A program that is killed loses the save that it was in, and nothing else.</summary>
public sealed class KillTests
{
    private sealed class Killed : Exception;

    [Fact]
    public void AtAnyMoment()
    {
        // The lanes have a folder each and can run side by side. Within a lane the ten kills share
        // the folder, so a program also has to start from what the previous kill left.
        Parallel.For(0, 5, new ParallelOptions { MaxDegreeOfParallelism = 5 }, lane =>
        {
            using var machine = new Machine();
            var random = new Random(lane);
            for (var i = 0; i < 10; i++)
            {
                var last = KillAfter(TimeSpan.FromMilliseconds(random.NextDouble() * 40), machine.Folder);

                var file = new LocalSavegameFile(new DataFolder(machine.Folder)).Read();
                // The program may die after saving a number but before printing it, hence last +
                // 1.
                Assert.InRange(file.Blobs[SaveWithoutPause.Counter].Read<int>(), last, last + 1);
            }
        });
    }

    [Fact]
    public void BeforeEachWriteAndRename()
    {
        using var machine = new Machine();
        var coins = machine.Start().GetPlayerCoins();
        // Has no end condition: the loop stops once a save needs fewer disk changes than step.
        for (var step = 1; ; step++)
        {
            var account = machine.Start();
            Assert.InRange(account.GetPlayerCoins(), coins, coins + 1);
            coins = account.GetPlayerCoins();
            machine.StepSeconds(1);

            account.IncreasePlayerCoins(1);
            var left = step;
            machine.BeforeEachChangeOfTheDisk(() =>
            {
                // With step 3, left falls to 2 and 1 for the first two changes, and the third is
                // stopped at 0.
                if (--left <= 0)
                {
                    throw new Killed();
                }
            });
            try
            {
                account.Save();
            }
            catch (Killed)
            {
                // As when the process ends: nothing gets to clean up.
            }

            // left stays above zero when the save ran to its end. Had the hook not been called at
            // all, this would happen at step 1, which the assertion rules out.
            if (left > 0)
            {
                Assert.True(step > 3, "A save takes more steps than that.");
                break;
            }
        }
    }

    /// <summary>The last number that the program says it has saved.</summary>
    private static int KillAfter(TimeSpan time, string folder)
    {
        var program = typeof(KillTests).Assembly.Location;
        using var process = Process.Start(new ProcessStartInfo("dotnet", [program, "save-without-pause", folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Waiting for the first number keeps the program's start-up out of the time that is
        // measured.
        var last = ReadNumber(process);
        Thread.Sleep(time);
        process.Kill();
        // Numbers printed before the kill may still be in the pipe. They are read until null,
        // which marks the end of the output.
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

        // The output ended without a number, so the error stream is passed on to tell why.
        throw new InvalidOperationException(process.StandardError.ReadToEnd());
    }
}
