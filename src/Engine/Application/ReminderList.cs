/*
 * Keeps reminders in memory only; their time isn't looked at, so each stays until it is cancelled.
 */
namespace Vostrel.Engine.Application;

/// <summary>Reminders that nobody sees, on machines without a desktop.</summary>
public sealed class ReminderList : IReminders
{
    private readonly List<Reminder> scheduled = [];

    public IReadOnlyList<Reminder> Scheduled => scheduled;

    public int? OpenedBy { get; set; }

    public void Schedule(Reminder reminder) => scheduled.Add(reminder);

    /// <summary>
    /// Schedule doesn't compare ids, so several may share one, and all of those go; an unknown id
    /// changes nothing.
    /// </summary>
    public void Cancel(int id) => scheduled.RemoveAll(reminder => reminder.Id == id);

    public void CancelAll() => scheduled.Clear();
}
