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

    /// <summary>Called again and again: while one is being written, others may have come.</summary>
    public void WriteLatest()
    {
        if (latest is { } message && writing.IsCompleted)
        {
            latest = null;
            writing = Task.Run(() => folder.WriteText("error.log", JsonText.Write(message, JsonRules.Indented), toDisk: false));
        }
    }

    public void Close()
    {
        writing.Wait();
        WriteLatest();
        writing.Wait();
    }
}
