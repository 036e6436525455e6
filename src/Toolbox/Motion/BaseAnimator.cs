/*
 * Turns a running timer into a point on the curve at each update and passes it to the subclass
 * through Sample. The timer advances only after that, so the first update shows the time it was
 * set to. Reading a sample also wraps the timer for Loop and Ping.
 */
namespace Pelorin.Utility.Animators;

/// <summary>Leads something along a curve, again and again or once.</summary>
public abstract class BaseAnimator : Component, IUpdating
{
    /// <summary>Comes once, when the curve first reaches its end.</summary>
    public event Action? EventAnimationFinished;

    public Ease Curve { get; set; } = Ease.Linear;

    /// <summary>Seconds.</summary>
    public float Duration { get; set; }

    public bool StartRandom { get; set; }

    public AnimationType TypeOfAnimation { get; set; }

    public float CurrentTimer { get; set; }

    public bool AnimationFinished { get; private set; }

    public bool PlayInverse { get; set; }

    /// <summary>
    /// Lets the finishing event come again, too.
    /// </summary>
    public void Reset()
    {
        AnimationFinished = false;
        CurrentTimer = 0;
    }

    public float GetSample()
    {
        // Without a length there is nothing to divide by, so the sample stays 0, whatever the
        // curve.
        if (Duration <= 0)
        {
            return 0;
        }

        CurrentTimer = TypeOfAnimation switch
        {
            AnimationType.Loop => CurrentTimer % Duration,
            AnimationType.Ping => CurrentTimer % (2 * Duration),
            _ => CurrentTimer,
        };
        var time = CurrentTimer / Duration;
        // Ping folds the second half back: with a duration of 2, a timer of 3 gives 1.5 and so
        // 0.5. Otherwise time stops at 1.
        time = TypeOfAnimation == AnimationType.Ping && time > 1 ? 2 - time : Math.Min(1, time);
        return Curve.At(PlayInverse ? 1 - time : time);
    }

    public void Update()
    {
        var sample = GetSample();
        Sample(sample);
        CurrentTimer += Clock.Delta;
        // The sample decides, not the timer, so an inverse run ends at 0.
        if (!AnimationFinished && (PlayInverse ? sample <= 0 : sample >= 1))
        {
            // Set before the event, so that a handler may call Reset without its effect being
            // undone here.
            AnimationFinished = true;
            EventAnimationFinished?.Invoke();
        }
    }

    protected override void Created()
    {
        // A random start replaces a timer that was set beforehand.
        CurrentTimer = StartRandom ? Duration * Random.Shared.NextSingle() : CurrentTimer;
        Sample(PlayInverse ? 1 : 0);
    }

    /// <summary>Shows what is reached; 0 is the start, 1 the end.</summary>
    protected abstract void Sample(float sample);
}
