namespace Vostrel.Engine.Tests.Logging;

public sealed class LogTests
{
    private readonly List<LogEntry> _heard = [];

    [Fact]
    public void A_caught_exception_is_heard_once_with_type_message_and_stack()
    {
        Log.Written += _heard.Add;
        try
        {
            throw new InvalidOperationException("no bone");
        }
        catch (InvalidOperationException exception)
        {
            Log.Exception(exception, "Digging");
        }

        var entry = Assert.Single(_heard);
        Assert.Equal(LogKind.Exception, entry.Kind);
        Assert.Equal("InvalidOperationException: no bone", entry.Text);
        Assert.Contains(nameof(A_caught_exception_is_heard_once_with_type_message_and_stack), entry.Stack);
    }

    [Fact]
    public void A_listener_that_logs_or_throws_neither_loops_nor_silences_the_others()
    {
        Log.Written += _ => Log.Error("reporting failed");
        Log.Written += _ => throw new InvalidOperationException("broken listener");
        Log.Written += _heard.Add;

        Log.Error("first");

        Assert.Equal("first", Assert.Single(_heard).Text);
    }

    [Fact]
    public void Games_side_by_side_hear_only_their_own_lines()
    {
        var threads = Enumerable.Range(0, 8).Select(game => new Thread(() =>
        {
            var heard = new List<string>();
            Log.Written += entry => { lock (heard) heard.Add(entry.Text); };
            for (var line = 0; line < 20; line++)
                Task.Run(() => Log.Warning($"game {game}")).Wait();

            lock (_heard)
                _heard.AddRange(heard.Select(text => new LogEntry(LogKind.Info, text, "", $"game {game}")));
        })).ToList();

        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        Assert.Equal(160, _heard.Count);
        Assert.All(_heard, entry => Assert.Equal(entry.Context, entry.Text));
    }
}
