using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// The words and numbers over the board. Shouts come one after the other; new pieces and the end of the level wait for them.
/// </summary>
public sealed partial class EffectTextService : Component, IService
{
    /// <summary>How dark it is around a lost board.</summary>
    internal const float OverlayAlpha = 100 / 255f;

    private const float ShortShout = 0.45f;
    private const float LongShout = 1.1f;
    private const float OverlaySeconds = 0.5f;

    private readonly Queue<Action> waiting = [];
    private EffectText? current;
    private BubbleConnection? popped;
    private bool isDark;

    /// <summary>The text that announces new pieces is over, or there was none: they may come.</summary>
    public event Action? OnEffectTextRefillAnimationDone;

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static bool ScoreCounts => ServiceManager.GetService<ObjectiveService>().HighscoreObjective != null;

    private static InterfaceService Interface => ServiceManager.GetService<InterfaceService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static FadeOverlayService Overlay => ServiceManager.GetService<FadeOverlayService>();

    public void OnAllRegistered()
    {
        Game.EventShown += Show;
        ServiceManager.GetService<BubbleConnectionService>().OnConnectionDeletion += group => popped = group;
        Game.OnRefillDetected += () => WaitForEffects(AnnounceRefill);
        Game.OnGameOverDetected += () => WaitForEffects(ShoutGameOver);
        Game.OnWonDetected += () => Run(ShoutWin());
    }

    /// <summary>Tools leave a level at any moment.</summary>
    public void OnUnRegister()
    {
        StopRoutines();
        texts.Destroy();
        LightUp();
    }

    /// <summary>Does something as soon as no shout is on the screen.</summary>
    public void WaitForEffects(Action action)
    {
        waiting.Enqueue(action);
        GoOn();
    }

    /// <summary>What only does something, and shows nothing, does not hold up the next one.</summary>
    private void GoOn()
    {
        while (current == null && waiting.TryDequeue(out var next))
        {
            next();
        }
    }

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.GroupScored when !Game.GameHasBeenWon && ScoreCounts && !IsClearing():
                ShowGroupPoints(happened);
                break;
            case BoardEventKind.PieceScored when !Game.GameHasBeenWon:
                ShowPoints(happened.Amount, happened.To.ToWorld(), happened.Identity.Color, SmallPoints);
                break;
            case BoardEventKind.ColorCleared:
                CelebrateClearing(FullscreenEffectTextType.ColorCleared, happened.Identity.Color, happened.Amount, happened.To.ToWorld());
                break;
            case BoardEventKind.ColorVanished:
                CelebrateClearing(FullscreenEffectTextType.ColorCleared, (BubbleColor)happened.Amount);
                break;
            case BoardEventKind.FieldCleared:
                CelebrateClearing(FullscreenEffectTextType.FieldCleared, happened.Identity.Color, happened.Amount, happened.To.ToWorld());
                break;
        }
    }

    /// <summary>The shout about a cleared colour or board takes the place of the group's points.</summary>
    private static bool IsClearing() =>
        Game.Playback.IsShown(happened => happened.Kind is BoardEventKind.ColorCleared or BoardEventKind.FieldCleared);

    /// <summary>Only a player who has not won a level yet is told that more pieces come.</summary>
    private void AnnounceRefill()
    {
        if (Game.CurrentRefillCount == 0 && ServiceManager.GetService<PlayerAccountService>().FirstStart())
        {
            Shout(FullscreenEffectTextType.Refill, "effectText_complete_tutorial", BubbleColor.LightBlue, ShortShout, AllowRefill);
        }
        else
        {
            AllowRefill();
        }
    }

    private void AllowRefill() => OnEffectTextRefillAnimationDone?.Invoke();

    private void ShoutGameOver()
    {
        isDark = true;
        Overlay.FadeOut(OverlaySeconds, OverlayAlpha, callComplete: false);
        Audio.Play(SoundEnum.NoTurnLeftIntro, SoundBus.UI, 1);
        Shout(FullscreenEffectTextType.GameOver, "effectText_no_moves", BubbleColor.Purple, LongShout, () =>
        {
            Audio.Play(SoundEnum.NoTurnLeftOutro, SoundBus.UI, 1);
            LightUp();
            OfferToGoOn();
        });
    }

    private void LightUp()
    {
        if (isDark)
        {
            isDark = false;
            Overlay.FadeIn(0);
        }
    }

    /// <summary>Waits until the medal has shown that the last points are there.</summary>
    private IEnumerator ShoutWin()
    {
        var objectives = ServiceManager.GetService<ObjectiveService>();
        objectives.UpdateScoreText();
        yield return Wait.Until(objectives.WasHighscoreUISwappedToPowerups);
        WaitForEffects(() =>
        {
            Audio.Play(SoundEnum.ScoreCelebration, SoundBus.UI, 1, frequencyDucking: true, playSoundEffectOnce: true);
            Shout(FullscreenEffectTextType.GameWon, "effectText_game_won", BubbleColor.Yellow, LongShout);
            Run(FireAllCannons());
        });
    }

    private static IEnumerator FireAllCannons()
    {
        foreach (var cannon in new[] { ConfettiCanonType.Left, ConfettiCanonType.Right, ConfettiCanonType.Top })
        {
            Interface.FireConfettiCanon(cannon);
            yield return Wait.Seconds(0.18f);
        }
    }
}
