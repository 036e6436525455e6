/*
 * Lets two SoleUse objects on one folder stand for two running programs and checks who may begin.
 * TryBegin waits for the other side, so the second one runs on a task while the test thread plays
 * the first.
 */
using Vostrel.Engine.Storage;

namespace Vostrel.Engine.Tests.Storage;

public sealed class SoleUseTests : IDisposable
{
    private readonly DataFolder folder = new(Directory.CreateTempSubdirectory("vostrel-use-").FullName);

    public void Dispose() => folder.DeleteFolder("");

    [Fact]
    public async Task ASecondProgramCallsTheFirstToTheFrontAndLeavesItTheFiles()
    {
        using var first = new SoleUse(folder);
        using var second = new SoleUse(folder);
        Assert.True(first.TryBegin());
        Assert.False(first.TakeCall());

        var start = Task.Run(second.TryBegin);
        // As the game does in every frame: a call may run out of time just before it is taken, and comes again.
        SpinWait.SpinUntil(() => !first.TakeCall() && start.IsCompleted);
        Assert.False(await start);
        Assert.True(second.OtherHasAnswered);
    }

    [Fact]
    public async Task ASecondProgramWaitsForTheFirstToClose()
    {
        using var first = new SoleUse(folder);
        using var second = new SoleUse(folder);
        Assert.True(first.TryBegin());

        var start = Task.Run(second.TryBegin);
        // A second file in the folder shows that the other is waiting. Closing the first earlier
        // would prove nothing about the wait.
        Assert.True(SpinWait.SpinUntil(() => folder.FilesIn("").Count > 1, TimeSpan.FromSeconds(30)));
        first.Dispose();
        Assert.True(await start);
    }

    [Fact]
    public void WhereNothingCanBeWrittenProgramsAreNotKeptFromStarting()
    {
        folder.WriteText("file", "");
        // The path leads through a file, so no folder can be made there.
        using var use = new SoleUse(new(folder.PathOf("file/below")));

        Assert.True(use.TryBegin());
    }
}
