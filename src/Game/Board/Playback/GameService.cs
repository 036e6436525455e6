namespace Pelorin.BubbleMinigame;

/// <summary>
/// Leads a level from the first fill to the cleared board: passes on to the rules what the player does, lets the screen
/// catch up, and tells the rules when it has come to rest.
/// </summary>
public sealed partial class GameService : Component, IService, IUpdating, IPerforming
{
    private const float FadeSeconds = 0.5f;
    private const float ShakeSeconds = 0.35f;

    /// <summary>A won board takes itself apart at this pace, without waiting for what still falls.</summary>
    private const float DismantlingSeconds = 0.1f;

    private bool goalsAreReached;
    private bool restIsDue;
    private double earliestRest;

    /// <summary>The rules of the level that is being played. They are always ahead of the screen.</summary>
    public LevelPlay Play { get; private set; } = null!;

    /// <summary>Holds all that belongs to the board, from its frame to its sparks.</summary>
    public Node Board { get; private set; } = null!;

    internal EventPlayback Playback { get; private set; } = null!;

    internal BoardMotion Motion { get; private set; } = null!;

    internal BoardParticles Particles { get; private set; } = null!;

    internal ColumnGaps Gaps { get; private set; } = null!;

    /// <summary>The level has begun; before that there is nothing to tap.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>New pieces drop in, or something else is going on that the player has to see first.</summary>
    public bool TapsAreHeld => !HasStarted || Playback.HoldsTaps || PreGameHasBeenWon;

    bool IPerforming.IsPerforming => !IsAtRest;

    /// <summary>Everything has been shown, nothing moves, and the rules have nothing to add.</summary>
    internal bool IsAtRest => HasStarted && !restIsDue && Playback.IsEmpty && Motion.IsAtRest;

    private static LevelService Level => ServiceManager.GetService<LevelService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnAllRegistered()
    {
        Motion = new(Clock);
        Gaps = new(Level.Layout);
        Particles = new Node("Particles", Board).Add<BoardParticles>();
        Playback = new(Motion);
        Play = CustomLevel.Current.Seed is { } seed
            ? new(Level.Layout, Level.Objectives, ReadConstants(), seed)
            : LevelPlay.Deal(Level.Layout, Level.Objectives, ReadConstants(), () => (ulong)Runtime.Random.Range(0, int.MaxValue));
        Playback.Shown += Show;
        Playback.StepShown += stage => StepShown?.Invoke(stage);
        ServiceManager.GetService<InterfaceService>().OnUISlideOutFinished += () => Board.FadeTo(0, FadeSeconds).SetEase(Ease.Linear);
        ServiceManager.GetService<EffectTextService>().OnEffectTextRefillAnimationDone += Refill;
    }

    /// <summary>Something heavy has happened.</summary>
    /// <param name="strength">In units of the world.</param>
    internal void Shake(float strength)
    {
        Runtime.Tweens.KillAll(Board);
        Board.LocalPosition = Vector2.Zero;
        Board.ShakePosition(strength, ShakeSeconds, vibrato: 20);
    }

    protected override void Created() => Board = new("Board", Node);

    /// <summary>The scene lives on for a moment behind the loading screen, but nothing may ask for the services of the level any more.</summary>
    public void OnUnRegister()
    {
        Enabled = false;
        StopRoutines();
        Board.Destroy();
    }

    void IUpdating.Update()
    {
        if (!HasStarted)
        {
            return;
        }

        Motion.Advance();
        Playback.Advance(Clock.Now);
        var isDismantling = Play.State.Phase == LevelPhase.Dismantling;
        if (restIsDue && Playback.IsEmpty && Clock.Now >= earliestRest && (Motion.IsAtRest || isDismantling))
        {
            earliestRest = isDismantling ? Clock.Now + DismantlingSeconds : 0;
            restIsDue = Play.Rested();
            TakeEvents();
        }
    }

    private static BoardConstants ReadConstants()
    {
        var config = ServiceManager.GetService<ConfigWrapper>();
        var constants = config.GetGameConstantTemplate();
        var points = config.GetPointValueTemplate();
        return new()
        {
            MinDynamitCount = constants.MinDynamitCount,
            MinCrossColorCount = constants.MinCrossColorCount,
            MinColorBombCount = constants.MinColorBombCount,
            ColorBangCount = constants.ColorBangCount,
            PointsForColourCleared = points.PointsForColourCleared,
            PointsForFieldCleared = points.PointsForFieldCleared,
            AmountForHighScoreObjectiveBonusPowerups = constants.AmountForHighScoreObjectiveBonusPowerups,
            MaxHighScoreObjectiveBonusPowerups = constants.MaxHighScoreObjectiveBonusPowerups,
        };
    }

    /// <summary>Hands what the last input did to the screen, which begins to show it in this very frame.</summary>
    private void TakeEvents()
    {
        if (!goalsAreReached && IsAllButWon)
        {
            goalsAreReached = true;
            GoalsReached?.Invoke();
        }

        Playback.Add(Play.Events.All);
        Playback.Advance(Clock.Now);
        GroupsChanged?.Invoke();
    }
}
