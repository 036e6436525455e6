/*
 * Puts DataFolder through interrupted saves, locked files, a full disk, names that lead outside
 * and obstacles on the path, using real files in a temporary folder. Two tests hook into
 * BeforeStep, which is called with the name of a step before a save performs it, and so break or
 * disturb the save at a chosen place. Refused saves are expected to return false and keep the old
 * content, while a forbidden name throws. Each test has its own folder, which Dispose deletes.
 */
using System.Diagnostics;
using Vostrel.Engine.Storage;

namespace Vostrel.Engine.Tests.Storage;

public sealed class DataFolderTests : IDisposable
{
    private sealed class Killed : Exception;

    private readonly string path = Directory.CreateTempSubdirectory("vostrel-data-").FullName;

    public void Dispose() => Directory.Delete(path, recursive: true);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASaveThatEndsHalfWayLeavesTheVersionBeforeIt(bool diskFull)
    {
        var folder = new DataFolder(path);
        folder.WriteText("clinic/progress", "level 1");

        var endings = new List<string>();
        // Each round lets the save get one step further. With end = 2 the first step passes and
        // the second one fails; with end = 4 the count never reaches zero, the save succeeds and
        // the loop ends.
        for (var end = 1; ; end++)
        {
            var left = end;
            folder.BeforeStep = step =>
            {
                if (--left > 0)
                {
                    return;
                }

                endings.Add(step);
                // An IOException has to be turned into a false result by WriteText, as nothing
                // here catches it. Killed has to come through to the catch below, with whatever
                // the save had written still lying there.
                throw diskFull ? new IOException("No space left on device") : new Killed();
            };

            var saved = false;
            try
            {
                saved = folder.WriteText("clinic/progress", "level 2");
            }
            catch (Killed)
            {
                // As when the process ends: nothing gets to clean up.
            }

            if (saved)
            {
                break;
            }

            // A new DataFolder reads what is on disk, as the next start of the program would.
            Assert.Equal("level 1", new DataFolder(path).ReadText("clinic/progress"));
            // Remains of the broken save must not be listed as files of the folder.
            Assert.Equal(["clinic/progress"], folder.FilesIn("clinic"));
        }

        // The order matters: flushed before it is renamed, a file under its final name has its
        // content on disk.
        Assert.Equal(["write", "flush", "rename"], endings);
        Assert.Equal("level 2", folder.ReadText("clinic/progress"));
    }

    [Fact]
    public void AFileThatCannotBeReadIsNotTakenForAMissingOne()
    {
        var folder = new DataFolder(path);
        Assert.False(folder.IsOutOfReach("file"));
        folder.WriteText("file", "precious");
        Assert.False(folder.IsOutOfReach("file"));
        using var held = new FileStream(folder.PathOf("file"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Assert.True(folder.IsOutOfReach("file"));
        Assert.False(folder.WriteText("file", "new"));
        // The lock goes after 100 ms on another thread, so ReadText has to keep trying until then
        // instead of giving up at once.
        Task.Delay(100).ContinueWith(_ => held.Dispose());
        Assert.Equal("precious", folder.ReadText("file"));
        Assert.True(folder.WriteText("file", "new"));
    }

    [Fact]
    public void AFileThatIsInUseForAMomentIsReplacedAfterIt()
    {
        // Windows refuses to replace a file that is open, as every system does for a folder.
        var tries = 0;
        var place = Path.Combine(path, "file");
        var folder = new DataFolder(path)
        {
            BeforeStep = step =>
            {
                // The first rename finds a folder in its place and fails; before the second the
                // folder is removed. Because && stops early, tries counts renames and no other
                // step. A step after the second rename would delete the folder again and throw.
                if (step == "rename" && ++tries == 1)
                {
                    Directory.CreateDirectory(place);
                }
                else if (tries == 2)
                {
                    Directory.Delete(place);
                }
            },
        };

        Assert.True(folder.WriteText("file", "won"));
        Assert.Equal("won", folder.ReadText("file"));
    }

    [Fact]
    public void ADiskWithoutRoomRefusesTheSaveAndKeepsTheOldOne()
    {
        // The conditions are tested in this order so that mount runs only on Linux with the rights
        // for it. Elsewhere the test ends without checking anything.
        if (!OperatingSystem.IsLinux() || !Environment.IsPrivilegedProcess || Run("mount", "-t", "tmpfs", "-o", "size=64k", "none", path) != 0)
        {
            return;
        }

        try
        {
            var folder = new DataFolder(path);
            var errors = 0;
            Log.Written += _ => errors++;

            Assert.True(folder.Write("album", new byte[40_000]));
            // The old file stays until the new one is complete, so both need room at once: 40,000
            // and 50,000 bytes do not fit into 65,536.
            Assert.False(folder.Write("album", new byte[50_000]));
            Assert.False(folder.Write("album", new byte[50_000]));

            Assert.Equal(40_000, folder.Read("album")!.Length);
            // Two saves in a row were refused, but the trouble is reported once.
            Assert.Equal(1, errors);
            // This fits beside the 40,000 bytes only if the refused saves have left nothing
            // behind.
            Assert.True(folder.Write("note", new byte[10_000]));
        }
        finally
        {
            // The folder cannot be deleted in Dispose while something is mounted on it.
            Run("umount", path);
        }
    }

    [Theory]
    [InlineData("../escaped")]
    [InlineData("clinic/../../escaped")]
    [InlineData("/etc/hostname")]
    public void NamesThatLeadOutOfTheFolderAreRefused(string name)
    {
        var folder = new DataFolder(path);

        Assert.Throws<ArgumentException>(() => folder.Read(name));
        Assert.Throws<ArgumentException>(() => folder.WriteText(name, ""));
        Assert.Throws<ArgumentException>(() => folder.DeleteFolder(name));
    }

    [Fact]
    public void WhatStandsInTheWayIsReportedAndDoesNoHarm()
    {
        Directory.CreateDirectory(Path.Combine(path, "taken"));
        File.WriteAllText(Path.Combine(path, "file"), "");
        var folder = new DataFolder(path);

        Assert.Null(folder.Read("missing"));
        Assert.Null(folder.Read("taken"));
        Assert.False(folder.WriteText("taken", "text"));
        Assert.False(folder.WriteText("file/below", "text"));
        // What is not there counts as deleted.
        Assert.True(folder.Delete("missing"));
    }

    private static int Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true })!;
        process.WaitForExit();
        return process.ExitCode;
    }
}
