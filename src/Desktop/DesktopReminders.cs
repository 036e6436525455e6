using Vostrel.Engine.Application;

namespace Pelorin.Desktop;

/// <summary>
/// Has a clock of its own, since the game stands still while it is minimised. It looks up every half minute: a machine that
/// sleeps doesn't count the time.
/// </summary>
internal sealed class DesktopReminders : IReminders, IDisposable
{
    private static readonly TimeSpan LongestSleep = TimeSpan.FromSeconds(30);

    private readonly Lock access = new();
    private readonly List<Notice> waiting = [];
    private readonly TimeProvider clock;
    private readonly NotificationDaemon daemon;
    private readonly Timer alarm;
    private int batch;
    private int openedBy = -1;
    private volatile bool wasClicked;

    public DesktopReminders(string programName, TimeProvider clock)
    {
        this.clock = clock;
        daemon = new(programName, OnClicked);
        alarm = new(_ => ShowDue());
    }

    public int? OpenedBy => Volatile.Read(ref openedBy) is >= 0 and var id ? id : null;

    public void Schedule(Reminder reminder)
    {
        lock (access)
        {
            waiting.Add(new(reminder));
            SetAlarm();
        }
    }

    public void Cancel(int id)
    {
        lock (access)
        {
            waiting.RemoveAll(notice => notice.Reminder.Id == id);
        }

        daemon.Close(shown => shown == id);
    }

    public void CancelAll()
    {
        lock (access)
        {
            batch++;
            waiting.Clear();
        }

        daemon.Close(_ => true);
    }

    /// <summary>Whether the player wants the game back since it was asked last.</summary>
    public bool TakeClick()
    {
        var taken = wasClicked;
        wasClicked = false;
        return taken;
    }

    public void Dispose()
    {
        alarm.Dispose();
        daemon.Dispose();
    }

    // The game asks for the number as soon as its window is back, so that comes first.
    private void OnClicked(int id)
    {
        Volatile.Write(ref openedBy, id);
        wasClicked = true;
    }

    private void ShowDue()
    {
        lock (access)
        {
            var now = clock.GetUtcNow();
            var shownBatch = batch;
            foreach (var notice in waiting.Where(notice => notice.Reminder.Time <= now).ToList())
            {
                waiting.Remove(notice);
                daemon.Show(notice, isWanted: () => Volatile.Read(ref batch) == shownBatch);
            }

            SetAlarm();
        }
    }

    private void SetAlarm()
    {
        if (waiting.Count > 0)
        {
            var toNext = waiting.Min(notice => notice.Reminder.Time) - clock.GetUtcNow();
            alarm.Change(TimeSpan.FromTicks(Math.Clamp(toNext.Ticks, 0, LongestSleep.Ticks)), Timeout.InfiniteTimeSpan);
        }
    }
}
