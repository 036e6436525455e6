/*
 * Translates the board events that the game shows into powerup animations, sounds, game speed and
 * events for other services. OnAllRegistered hooks everything up; from then on Show receives each
 * event and acts on its kind. A triggered powerup raises the speed and pushes back the stages that
 * show its effect, and a finished one brings the speed down again unless the won board has more to
 * fire.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Knows whether powerups are at work, and lets chains of them gather speed.</summary>
public sealed partial class PowerupService : Component, IService
{
    private const float BonusPowerupStartTimeScale = 2.5f;
    private const float MaxTimeScale = 5;
    private const float TimeScaleStep = 0.5f;
    private const float SpeedUpSeconds = 1;

    /// <summary>A colour bomb that has swallowed a changer paints with larger brushes.</summary>
    private const int WideBrush = 3;

    /// <summary>A chain of powerups has begun (true) or is over (false).</summary>
    public event Action<bool>? OnChainReactionActivated;

    /// <summary>A powerup has done its work, with all that it has set off.</summary>
    public event Action? OnPowerupFinished;

    /// <summary>
    /// Nothing is stored here: the answer is whether the playback still waits for a PowerupFinished
    /// event.
    /// </summary>
    public bool PowerupIsActive => Game.Playback.IsWaitingFor(BoardEventKind.PowerupFinished);

    /// <summary>A lesson begins with a charge of its own.</summary>
    public void UpdateDestroyedBubblesForColorBang(int newValue) => Game.Play.Rewards.AmountOfDestroyedBubbles = newValue;

    /// <summary>After the win one powerup follows the other until none is left.</summary>
    private static bool FiresByItself => Game.GameHasBeenWon && Board.AreThereAnyPowerups();

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleService Board => ServiceManager.GetService<BubbleService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private static TimeScaleService TimeScale => ServiceManager.GetService<TimeScaleService>();

    public void OnAllRegistered()
    {
        Game.EventShown += Show;
        ServiceManager.GetService<BubbleSpawnService>().OnSpawnFinish += CreateStartPowerups;
        Interface.OnTutorialPopupClosed += CreateStartPowerups;
        WatchEndOfLevel();
    }

    /// <summary>
    /// Stopping the routines also ends a PlaceAtRest that is still waiting for the board.
    /// </summary>
    public void OnUnRegister()
    {
        Enabled = false;
        StopRoutines();
    }

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.PowerupTriggered:
                StartTriggered(happened);
                break;
            case BoardEventKind.PowerupsCombined:
                Combine(happened);
                break;
            case BoardEventKind.BrushMoved:
                // The brush is wide only if the painting piece is itself a ColorBomb; any other
                // piece, or none found, gives a width of 1.
                var width = Board.Find(happened.Piece) is ColorBomb ? WideBrush : 1;
                CrossColorChangerBrush.Send(Game.Board, happened.From, happened.To, happened.Identity.Color, width);
                ServiceManager.GetService<BubbleSoundService>().PlayPowerupSFX(SoundEnum.CrosscolorchangerPaint);
                break;
            // Only pieces recoloured by painted lines make this sound; a change in another stage
            // or for another reason matches no case.
            case BoardEventKind.Changed when happened is { Stage: BoardStage.PaintLines, Reason: BubbleDisposeReasons.GotColored }:
                ServiceManager.GetService<BubbleSoundService>().PlayPowerupSFX(SoundEnum.CrosscolorchangerBubble);
                break;
            case BoardEventKind.ChainStarted:
                OnChainReactionActivated?.Invoke(true);
                break;
            case BoardEventKind.ChainEnded:
                OnChainReactionActivated?.Invoke(false);
                break;
            case BoardEventKind.PowerupFinished:
                // On a won board the speed is kept from one powerup to the next and falls back to
                // 1 only when none is left.
                if (!FiresByItself)
                {
                    TimeScale.ChangeTimeScale(1);
                }

                OnPowerupFinished?.Invoke();
                break;
            // For this kind of event, Amount holds the phase. The speed climbs to 2.5 within a
            // second, provided that there is a powerup left to fire.
            case BoardEventKind.PhaseBegan when happened.Amount == (int)LevelPhase.Dismantling && FiresByItself:
                TimeScale.ChangeTimeScale(BonusPowerupStartTimeScale, SpeedUpSeconds);
                break;
        }
    }

    /// <summary>The more powerups a chain has set off, the faster it runs.</summary>
    private void StartTriggered(BoardEvent happened)
    {
        var slowest = Game.GameHasBeenWon ? BonusPowerupStartTimeScale : 1;
        // Before the win an Amount of 2 gives 1 + 0.5 * 2 = 2, and 8 reaches the limit of 5. After
        // the win the same 2 gives 3.5, and the limit comes at 5. The change is immediate and ends
        // a gradual one still under way.
        TimeScale.ChangeTimeScale(Math.Min(slowest + TimeScaleStep * happened.Amount, MaxTimeScale));
        if (Board.Find(happened.Piece) is not Powerup powerup)
        {
            return;
        }

        powerup.Trigger();
        // The effect must not show before the piece has wound up, so the stages that can follow
        // are all postponed to that moment, the colour wave by WaveDelay more.
        var blast = Clock.Now + powerup.WindUpSeconds;
        Game.Playback.Postpone(BoardStage.Blast, blast);
        Game.Playback.Postpone(BoardStage.PaintLines, blast);
        Game.Playback.Postpone(BoardStage.ColorWave, blast + ColorBang.WaveDelay);
    }

    private static void Combine(BoardEvent happened)
    {
        // Here Amount is not a quantity but identifies the waiting piece. If either of the two
        // can't be found as a powerup, there is no flight and no sound.
        if (Board.Find(happened.Piece) is Powerup moving && Board.Find(happened.Amount) is Powerup waiting)
        {
            moving.FlyOnto(waiting);
            // The flight counts as motion for its whole length, so what needs rest has to wait for
            // it.
            Game.Motion.KeepBusy(Powerup.FlightSeconds);
            ServiceManager.GetService<BubbleSoundService>().PlayPowerupSFX(SoundEnum.PowerupCombine);
        }
    }
}
