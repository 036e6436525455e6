namespace Vostrel.Engine.Application;

/// <summary>A few words to a player who has left the game in the background.</summary>
/// <param name="Id">Comes back as <see cref="IReminders.OpenedBy"/>.</param>
/// <param name="Time">By the machine's own clock.</param>
public sealed record Reminder(int Id, string Title, string Text, Sprite? Picture, DateTimeOffset Time);
