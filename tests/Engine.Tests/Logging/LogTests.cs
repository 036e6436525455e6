namespace Vostrel.Engine.Tests.Logging;

public sealed class LogTests
{
    private readonly List<LogEntry> heard = [];

    [Fact]
    public void A_caught_exception_is_heard_once_with_type_message_and_stack()
    {
        Log.Written += heard.Add;
        try
        {
            throw new InvalidOperationException("no bone");
        }
        catch (InvalidOperationException exception)
        {
            Log.Exception(exception, "Digging");
        }

        var entry = Assert.Single(heard);
        Assert.Equal(LogKind.Exception, entry.Kind);
        Assert.Equal("InvalidOperationException: no bone", entry.Text);
        Assert.Contains(nameof(A_caught_exception_is_heard_once_with_type_message_and_stack), entry.Stack);
    }

    [Fact]
    public void A_listener_that_logs_or_throws_neither_loops_nor_silences_the_others()
    {
        Log.Written += _ => Log.Error("reporting failed");
        Log.Written += _ => throw new InvalidOperationException("broken listener");
        Log.Written += heard.Add;

        Log.Error("first");

        Assert.Equal("first", Assert.Single(heard).Text);
    }

    [Fact]
    public void Games_side_by_side_hear_only_their_own_lines()
    {
        var threads = Enumerable.Range(0, 8).Select(game => new Thread(() =>
        {
            var lines = new List<string>();
            Log.Written += entry => { lock (lines) { lines.Add(entry.Text); } };
            for (var line = 0; line < 20; line++)
            {
                Task.Run(() => Log.Warning($"game {game}")).Wait();
            }

            lock (heard)
            {
                heard.AddRange(lines.Select(text => new LogEntry(LogKind.Info, text, "", $"game {game}")));
            }
        })).ToList();

        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        Assert.Equal(160, heard.Count);
        Assert.All(heard, entry => Assert.Equal(entry.Context, entry.Text));
    }
}
