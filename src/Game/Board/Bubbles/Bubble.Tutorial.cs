namespace Pelorin.BubbleMinigame;

/// <summary>How a lesson points at a piece.</summary>
public partial class Bubble
{
    private const int TutorialOrder = 50;
    private const int TutorialPulses = 3;
    private const float TutorialPulseSeconds = 0.25f;
    private const float TutorialPause = 3;

    private SortingGroup? spotlight;

    /// <summary>A lesson asks the player to tap this one.</summary>
    public bool CanBeClickedDuringTutorial => spotlight != null;

    /// <summary>Lifts the piece out of the dark, and lets it pulse.</summary>
    public void SetBubbleForTutorial()
    {
        if (spotlight != null)
        {
            return;
        }

        spotlight = Node.Add(new SortingGroup { Layer = Layer.TutorialLayer, Order = TutorialOrder, IsLifted = true });
        var pulses = Swell();
        for (var i = 0; i < TutorialPulses; i++)
        {
            pulses.Append(SwellTo(new(1.25f, TutorialPulseSeconds))).Append(SwellTo(new(1, TutorialPulseSeconds)));
        }

        pulses.AppendInterval(TutorialPause).SetLoops(Tween.Endless);
    }

    public void ResetFromTutorial()
    {
        if (spotlight == null)
        {
            return;
        }

        spotlight.Destroy();
        spotlight = null;
        if (!IsDestroyed)
        {
            swell.Kill();
            Swelling = Vector2.One;
        }
    }
}
