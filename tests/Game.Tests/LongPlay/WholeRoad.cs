namespace Pelorin.Tests.LongPlay;

/// <summary>
/// The whole game as somebody meets it who has never seen it: from the first question to the levels that come after the
/// story, a few each day, by nothing but its screen. In the evening the game is closed.
/// </summary>
internal sealed class WholeRoad
{
    private const int LevelsPerDay = 8;

    private readonly WrongClock clock = new();
    private readonly Random random;
    private ThinkingPlayer player = null!;
    private Patience patience = null!;
    private PopupBase? lastPopup;
    private DateTimeOffset morning;
    private int winsBefore;

    public WholeRoad(int seed)
    {
        random = new(seed);
        Game = new(hasConsent: false, clock: clock);
        Begin();
    }

    public StartedGame Game { get; }

    /// <summary>Called in the evening with what has happened.</summary>
    public Action<string>? Diary { get; init; }

    /// <summary>Never leaves out a day.</summary>
    public bool ComesDaily { get; init; }

    /// <summary>Called after each thing that the player does.</summary>
    public Action? Looks { get; init; }

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private bool IsInGame => Game.SceneName is SceneNames.Environment or SceneNames.Minigame;

    private bool HasEnough =>
        Account.GetFinishedLevelsCount() >= winsBefore + LevelsPerDay || StartedGame.Get<PlayerLifeService>().CurrentLifeAmount == 0;

    public void PlayUntil(Func<PlayerAccountService, bool> isThere)
    {
        while (!IsInGame || !isThere(Account))
        {
            var before = Game.Runtime.Clock.Now;
            if (IsInGame && HasEnough && Game.SceneName == SceneNames.Environment && Spectator.TopPopup == null)
            {
                Game.Host.Strike(Key.Escape);
            }

            player.Act();
            Looks?.Invoke();
            clock.Wait(TimeSpan.FromSeconds(Game.Runtime.Clock.Now - before));
            NotePopup();
            Assert.Empty(Game.Faults);
            patience.Watch();
            if (Game.Runtime.HasEnded)
            {
                Diary?.Invoke(ToString());
                Sleep();
            }
        }
    }

    public override string ToString() =>
        $"{morning:ddd d MMM}, {clock.GetUtcNow() - morning:h\\:mm}: {Account.GetFinishedLevels().Count} levels won, "
        + $"{Account.GetFinishedCutscenes().Count} cutscenes seen; {string.Join(", ", player.Board.Notes.Select(note => $"{note.Value} {note.Key}"))}";

    private void Begin()
    {
        Game.Runtime.Random.Seed(random.Next());
        Game.StepUntil(ServiceManager.HasService<LoadingService>);
        player = new(Game, random.Next()) { HasTime = true };
        patience = new(Game);
        morning = clock.GetUtcNow();
    }

    /// <summary>Most players come back the next day, some after a few.</summary>
    private void Sleep()
    {
        winsBefore = Account.GetFinishedLevelsCount();
        clock.Wait(TimeSpan.FromHours(!ComesDaily && random.Next(3) == 0 ? random.Next(30, 100) : random.Next(10, 24)));
        Game.Restart();
        Begin();
    }

    private void NotePopup()
    {
        if (Spectator.TopPopup is { } popup && popup != lastPopup)
        {
            player.Board.Note(popup.GetType().Name.Replace("Popup", ""));
        }

        lastPopup = Spectator.TopPopup;
    }
}
