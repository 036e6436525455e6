namespace Pelorin;

/// <summary>What the program tells the whole game: paused, resumed, over.</summary>
public sealed partial class Bootstrap
{
    /// <summary>The game was minimised (true) or came back (false).</summary>
    public static event Action<bool>? OnChangedPauseState
    {
        add => Events.PauseChanged += value;
        remove => Events.PauseChanged -= value;
    }

    public static event Action? OnQuit
    {
        add => Events.Quit += value;
        remove => Events.Quit -= value;
    }

    private static ProgramEvents Events => Runtime.Belongings.Get<ProgramEvents>();

    protected override void Paused(bool paused)
    {
        Log.Info($"[Game:b]APP PAUSE STATE = {paused}");
        Events.PauseChanged?.Invoke(paused);
    }

    protected override void Quitting() => Events.Quit?.Invoke();

    private sealed class ProgramEvents
    {
        public Action<bool>? PauseChanged { get; set; }

        public Action? Quit { get; set; }
    }
}
