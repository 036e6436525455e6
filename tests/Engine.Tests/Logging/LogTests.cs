/*
 * Checks who hears what through the static `Log.Written` event. The tests add listeners, log
 * through `Log` and compare the entries that arrive. They cover the content of an entry, listeners
 * that misbehave, and several games in one process that must not hear each other.
 */
namespace Vostrel.Engine.Tests.Logging;

public sealed class LogTests
{
    private readonly List<LogEntry> heard = [];

    [Fact]
    public void ACaughtExceptionIsHeardOnceWithTypeMessageAndStack()
    {
        Log.Written += heard.Add;
        try
        {
            // An exception gets its stack by being thrown, and the last assertion looks for this
            // method in it.
            throw new InvalidOperationException("no bone");
        }
        catch (InvalidOperationException exception)
        {
            Log.Exception(exception, "Digging");
        }

        var entry = Assert.Single(heard);
        Assert.Equal(LogKind.Exception, entry.Kind);
        Assert.Equal("InvalidOperationException: no bone", entry.Text);
        Assert.Contains(nameof(ACaughtExceptionIsHeardOnceWithTypeMessageAndStack), entry.Stack);
    }

    [Fact]
    public void AListenerThatLogsOrThrowsNeitherLoopsNorSilencesTheOthers()
    {
        Log.Written += _ => Log.Error("reporting failed");
        Log.Written += _ => throw new InvalidOperationException("broken listener");
        // Added last, so it is reached only if the throwing listener doesn't end the round. The
        // line logged by the first listener must not arrive here.
        Log.Written += heard.Add;

        Log.Error("first");

        Assert.Equal("first", Assert.Single(heard).Text);
    }

    [Fact]
    public void GamesSideBySideHearOnlyTheirOwnLines()
    {
        var threads = Enumerable.Range(0, 8).Select(game => new Thread(() =>
        {
            var lines = new List<string>();
            Log.Written += entry => { lock (lines) { lines.Add(entry.Text); } };
            for (var line = 0; line < 20; line++)
            {
                // The line is logged from a pool thread, so what ties it to a game has to follow
                // the work into a task.
                Task.Run(() => Log.Warning($"game {game}")).Wait();
            }

            lock (heard)
            {
                // Pairs each text heard with the game that heard it, so the final check can
                // compare the two. A line that strayed to another game would also push the count
                // above 8 * 20 = 160.
                heard.AddRange(lines.Select(text => new LogEntry(LogKind.Info, text, "", $"game {game}")));
            }
        })).ToList();

        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        Assert.Equal(160, heard.Count);
        Assert.All(heard, entry => Assert.Equal(entry.Context, entry.Text));
    }
}
