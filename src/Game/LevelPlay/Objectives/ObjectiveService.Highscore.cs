/*
 * Keeps the score up to date and decides when the medal shows it. AddScore raises the score at
 * once, but for a popped group the medal is refreshed only when its star lands. In a level without
 * a score objective there is no medal, and these methods do nothing.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The score, and the stars that carry it to its medal.</summary>
public sealed partial class ObjectiveService
{
    private readonly Pool<StarTrail> starTrails;
    private HighscoreObjectiveUI? medal;

    /// <summary>The one that points are counted for.</summary>
    public HighscoreObjective? HighscoreObjective { get; private set; }

    /// <summary>
    /// Also true without a medal, so that nobody waits for a turn that can't come.
    /// </summary>
    public bool WasHighscoreUISwappedToPowerups() => medal is not { WasSwappedToPowerups: false };

    public void UpdateScoreText() => medal?.UpdateText();

    /// <summary>Lets a star fly to the medal, which shows its new score when the star is there.</summary>
    public void SendStar(Vector2 from, float strength)
    {
        if (medal != null)
        {
            Action arrive = ServiceManager.GetService<TutorialService>().TutorialRunning ? medal.WelcomeFirstStars : medal.UpdateText;
            starTrails.Allocate().Fly(from, medal.Symbol, strength, arrive, starTrails.Release);
        }
    }

    private void SetUpHighscore(UiNode header)
    {
        // Reads the list that SetUpCounters has filled, so it must run after it. If there are
        // several, the last one gets the points.
        HighscoreObjective = objectives.OfType<HighscoreObjective>().LastOrDefault();
        if (HighscoreObjective != null)
        {
            medal = HighscoreObjectiveUI.Build(header);
            medal.Setup(HighscoreObjective);
        }
    }

    private void AddScore(in BoardEvent happened)
    {
        if (HighscoreObjective == null)
        {
            return;
        }

        HighscoreObjective.IncreaseCurrentScore(happened.Amount);
        // After the win points still count, but they no longer send stars or refresh the medal
        // from here.
        if (Game.GameHasBeenWon)
        {
            return;
        }

        if (happened.Kind == BoardEventKind.GroupScored)
        {
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ScoreCount, SoundBus.Puzzle, 0.07f, PitchState.Cents, playSoundEffectOnce: true);
            // 250 points give a strength of 0.25.
            SendStar(happened.To.ToWorld(), happened.Amount / 1000f);
        }
        else
        {
            UpdateScoreText();
        }
    }
}
