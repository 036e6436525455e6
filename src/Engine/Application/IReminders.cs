namespace Vostrel.Engine.Application;

/// <summary>Where the system shows messages of programs that nobody looks at. They work while the game stands still.</summary>
public interface IReminders
{
    /// <summary>The reminder by which the player last came back.</summary>
    int? OpenedBy { get; }

    void Schedule(Reminder reminder);

    /// <summary>That one no longer comes, or goes from the screen.</summary>
    void Cancel(int id);

    /// <summary>No more will come, and those that are on the screen go.</summary>
    void CancelAll();
}
