namespace Vostrel.Modules.ExceptionHandler;

public delegate void ExceptionCallback(ExceptionMessage message);

/// <summary>Hears of every error that is logged, on any thread, keeps the latest in a file and reports it to the makers.</summary>
public partial class ExceptionHandlerModule : Component, IModule, IUpdating
{
    private readonly List<ExceptionMessage> exceptions = [];
    private readonly HashSet<string> harmlessExceptions = [];
    private readonly CaughtLines caught = new();
    private readonly ErrorFile errorFile = new(Runtime.Platform.Data);
    private ExceptionMessage? currentExceptionMessage;
    private Runtime game = null!;
    private int gameThread;

    /// <summary>Raised with each error. The next one comes after <see cref="HandleNextException"/>.</summary>
    public event ExceptionCallback? Callback;

    public void OnRegister()
    {
        game = Runtime;
        gameThread = Environment.CurrentManagedThreadId;
        Log.Written += HandleLog;
    }

    public void Dispose() => Log.Written -= HandleLog;

    /// <summary>Exceptions of this type are neither kept nor reported.</summary>
    public void AddToHarmless(Type type)
    {
        if (type.IsAssignableTo(typeof(Exception)))
        {
            harmlessExceptions.Add(type.Name);
        }
    }

    public void HandleNextException()
    {
        currentExceptionMessage = null;
        HandleException();
    }

    void IUpdating.Update()
    {
        TakeCaught();
        errorFile.WriteLatest();
    }

    protected override void Quitting() => errorFile.Close();

    private void HandleLog(LogEntry entry)
    {
        var isOnGameThread = Environment.CurrentManagedThreadId == gameThread;
        if (isOnGameThread && Runtime != game)
        {
            // Another game has taken the place of this one, which would stay in memory as long as it listens.
            Dispose();
            return;
        }

        caught.Add(entry);
        if (isOnGameThread)
        {
            TakeCaught();
        }
    }

    private void TakeCaught()
    {
        while (caught.TryTake(out var message))
        {
            Take(message);
        }
    }

    private void Take(ExceptionMessage message)
    {
        message.IsCritical = !harmlessExceptions.Contains(message.Type);
        if (!exceptions.Exists(queued => queued.Type == message.Type))
        {
            exceptions.Add(message);
        }

        HandleException();
    }

    private void HandleException()
    {
        if (exceptions.Count == 0 || settings is null || (currentExceptionMessage is not null && !settings.LogDisplayedMessages))
        {
            return;
        }

        var message = currentExceptionMessage = exceptions[0];
        exceptions.RemoveAt(0);
        if (message.IsCritical)
        {
            errorFile.Write(message);
            Report(message);
        }

        Callback?.Invoke(message);
    }
}
