namespace Vostrel.Engine.Storage;

/// <summary>
/// The player's files are for one program at a time: of two, the one closed last would undo what was won in the other. They
/// are free again when it ends, in whatever way.
/// </summary>
public sealed class SoleUse(DataFolder folder) : IDisposable
{
    private const string HeldFile = "in-use";
    private const string CallFile = "come-to-front";
    private const int MostCalls = 100;

    private static readonly TimeSpan TimeToAnswer = TimeSpan.FromSeconds(0.1);

    private readonly string callPath = folder.PathOf(CallFile);
    private FileStream? held;

    /// <summary>Whether the program that has the files has come to the front in place of this one.</summary>
    public bool OtherHasAnswered { get; private set; }

    /// <summary>
    /// False while another program has the files. It is called to the front; if it is just closing instead, this one waits for it.
    /// </summary>
    public bool TryBegin()
    {
        for (var calls = 0; calls < MostCalls && !OtherHasAnswered; calls++)
        {
            if (TryHold())
            {
                return true;
            }

            OtherHasAnswered = Call();
        }

        return false;
    }

    /// <summary>Whether another program has called since it was asked last.</summary>
    public bool TakeCall() => File.Exists(callPath) && folder.Delete(CallFile);

    public void Dispose() => held?.Dispose();

    private bool TryHold()
    {
        var path = folder.PathOf(HeldFile);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            held = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException exception) when (WholeFile.IsHeld(exception))
        {
            return false;
        }
        catch (Exception exception) when (WholeFile.IsDiskFailure(exception))
        {
            // Where nothing can be written, nothing can be undone.
            return true;
        }
    }

    private bool Call() =>
        folder.Write(CallFile, default, toDisk: false) && SpinWait.SpinUntil(() => !File.Exists(callPath), TimeToAnswer);
}
