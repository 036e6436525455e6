namespace Pelorin.Manager;

/// <summary>One dark sheet over the whole game, for changes that the player should not see.</summary>
public sealed partial class FadeOverlayService : Component, IService
{
    private static readonly Property<Image, float> Darkness = new(image => image.Alpha, SetDarkness);

    private Tween latestFade;
    private float latestGoal;

    public Image OverlayImage { get; set; } = null!;

    /// <summary>The player sees the game again.</summary>
    public Action? FadeInComplete { get; set; }

    /// <summary>The player sees nothing of the game any more.</summary>
    public Action? FadeOutComplete { get; set; }

    public bool IsFading => latestFade.IsActive;

    /// <summary>It is dark or grows dark, and nobody has asked for light since.</summary>
    public bool IsShut => Sheet.Active && latestGoal > 0;

    private Node Sheet => OverlayImage.Node;

    /// <summary>Goes dark, beginning from clear sight.</summary>
    public void FadeOut(float duration, float endValue = 1, bool callComplete = true)
    {
        if (Sheet.Active && OverlayImage.Alpha == 1)
        {
            FadeOutComplete?.Invoke();
            return;
        }

        Sheet.Active = true;
        SetDarkness(OverlayImage, 0);
        var fade = Fade(endValue, duration);
        if (callComplete)
        {
            fade.AddComplete(() => FadeOutComplete?.Invoke());
        }
    }

    /// <summary>Clears the sight. Without its completion the sheet stays where it is, at the last value.</summary>
    public void FadeIn(float duration, float endValue = 0, bool callComplete = true)
    {
        Sheet.Active = true;
        var fade = Fade(endValue, duration);
        if (callComplete)
        {
            fade.AddComplete(() => EndFadeIn(fade));
        }
    }

    private static void SetDarkness(Image image, float alpha)
    {
        image.Alpha = alpha;
        image.CatchesTaps = alpha > 0;
    }

    private Tween Fade(float endValue, float seconds)
    {
        latestGoal = endValue;
        return latestFade = Tween.To(Node, OverlayImage, Darkness, endValue, seconds).SetTag(Node);
    }

    private void EndFadeIn(Tween fade)
    {
        // A fade that has begun since would be torn open.
        if (fade == latestFade)
        {
            Sheet.Active = false;
        }

        FadeInComplete?.Invoke();
    }
}
