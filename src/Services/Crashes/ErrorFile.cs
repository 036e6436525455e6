namespace Vostrel.Modules.ExceptionHandler;

/// <summary>The latest error, for players who write to the support. The disk is never waited for while the game runs.</summary>
internal sealed class ErrorFile(DataFolder folder)
{
    private ExceptionMessage? latest;
    private Task writing = Task.CompletedTask;

    public void Write(ExceptionMessage message)
    {
        latest = message;
        WriteLatest();
    }

    /// <summary>Called in every frame: while one is being written, others may have come.</summary>
    public void WriteLatest()
    {
        if (latest is not null && writing.IsCompleted)
        {
            writing = BeginToWrite(latest);
            latest = null;
        }
    }

    public void Close()
    {
        writing.Wait();
        WriteLatest();
        writing.Wait();
    }

    private Task BeginToWrite(ExceptionMessage message) =>
        Task.Run(() => folder.WriteText("error.log", JsonText.Write(message, JsonRules.Indented), toDisk: false));
}
