/*
 * Keeps the dog's face and body moving through routines and looping tweens. The face comes from
 * three shared fields, mood, blinks and looksAside, which ShowFace reads together, so a change is
 * seen only once it is called. Activated starts from UsualMood and sets breathing and blinking
 * going; Deactivated ends the tagged tweens and restores the pose. Feel and LookAt share one
 * routine: a feeling breaks off whatever runs there, while a look gives way to it.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// The player's dog as a puppet that lives by itself: it breathes, blinks, and lets its ears follow its head, at its own
/// pace, however fast the game runs.
/// </summary>
public sealed partial class Dog : Component
{
    private const float BreathSeconds = 1.3f;
    private const float BlinkSeconds = 0.11f;

    private DogMood mood;
    /// <summary>
    /// Holds a passing feeling as well as a look aside, so that the two can't run at once.
    /// </summary>
    private Routine? glance;
    private bool looksAside;
    private bool blinks;

    /// <summary>What it feels when nothing else is going on.</summary>
    public DogMood UsualMood
    {
        get;
        set
        {
            // If the usual mood is on the face, the new one replaces it at once. During a passing
            // feeling it is only stored, and FeelFor shows it at the end. The comparison needs the
            // old value, so it must come before the assignment.
            if (mood == field)
            {
                SetMood(value);
            }

            field = value;
        }
    }

    /// <summary>Shows a feeling for a moment.</summary>
    public void Feel(DogMood passingMood, float seconds)
    {
        if (!IsActive)
        {
            return;
        }

        // A stopped routine doesn't reach its own last step. LookAhead does that for a look that
        // was cut short, or the eyes and head would stay turned.
        glance?.Stop();
        LookAhead();
        glance = Run(FeelFor(passingMood, seconds));
    }

    public void Bark(PitchState pitch = PitchState.None)
    {
        Feel(DogMood.Barking, 0.5f);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.DogBark, SoundBus.SFX, 1, pitch);
    }

    /// <summary>Turns its head towards something that has caught its eye.</summary>
    public void LookAt(Vector2 place)
    {
        if (IsActive && mood == UsualMood && glance is not { IsRunning: true })
        {
            glance = Run(Glance(place));
        }
    }

    /// <param name="seconds">For each hop.</param>
    public void Hop(float height, int times = 1, float seconds = 0.45f)
    {
        // A hop during another is dropped. Otherwise the height read below as rest could be one in
        // mid-air, and the dog would come down too high.
        if (Runtime.Tweens.Count(frame) > 0)
        {
            return;
        }

        var rest = frame.LocalPosition.Y;
        var hops = new Sequence(frame).IgnoreTimeScale();
        for (var i = 0; i < times; i++)
        {
            // The shares 0.16, 0.33, 0.29 and 0.22 add up to 1, so a hop takes just the given
            // seconds. The joined stretch runs during the rise and adds no time. Two hops of 0.45
            // take 0.9 seconds.
            hops.Append(frame.ScaleTo(new Vector2(1.05f, 0.94f), 0.16f * seconds))
                .Append(frame.MoveLocalYTo(rest + height, 0.33f * seconds))
                .Join(frame.ScaleTo(new Vector2(0.97f, 1.05f), 0.33f * seconds))
                .Append(frame.MoveLocalYTo(rest, 0.29f * seconds).SetEase(Ease.InQuad))
                .Append(frame.ScaleTo(1, 0.22f * seconds).SetEase(Ease.OutBack));
        }
    }

    protected override void Activated()
    {
        SetMood(UsualMood);
        Breathe();
        Run(Blink());
    }

    protected override void Deactivated()
    {
        // Reaches the tweens that carry this tag, breathing and head turns. They may stop halfway,
        // hence the reset below.
        Runtime.Tweens.KillAll(this);
        blinks = looksAside = false;
        head.LocalRotation = 0;
        frame.LocalScale = body.LocalScale = Vector2.One;
    }

    private void Breathe()
    {
        // A full breath takes 2 * 1.3 = 2.6 seconds, a wag of the tail 0.52. The head moves around
        // the stored headHeight, not its present height, so it doesn't creep upwards when
        // breathing starts again.
        Loop(body.ScaleTo(new Vector2(1.015f, 1.02f), BreathSeconds), body.ScaleTo(1, BreathSeconds));
        Loop(head.MoveLocalYTo(headHeight + 0.05f, BreathSeconds), head.MoveLocalYTo(headHeight, BreathSeconds));
        Loop(leftEar.SpinTo(-3.5f, BreathSeconds), leftEar.SpinTo(1.5f, BreathSeconds));
        Loop(rightEar.SpinTo(3.5f, BreathSeconds), rightEar.SpinTo(-1.5f, BreathSeconds));
        Loop(tail.SpinTo(16, 0.26f), tail.SpinTo(-8, 0.26f));

        void Loop(Tween there, Tween back) =>
            new Sequence(Node).Append(there.SetEase(Ease.InOutSine)).Append(back.SetEase(Ease.InOutSine)).SetLoops().SetTag(this).IgnoreTimeScale();
    }

    private IEnumerator Blink()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Runtime.Random.Range(1.6f, 5f));
            blinks = true;
            ShowFace();
            yield return Wait.RealSeconds(BlinkSeconds);
            blinks = false;
            ShowFace();
        }
    }

    private IEnumerator FeelFor(DogMood passingMood, float seconds)
    {
        SetMood(passingMood);
        yield return Wait.RealSeconds(seconds);
        // Read after the wait, so a usual mood that was set in the meantime is the one that
        // returns.
        SetMood(UsualMood);
    }

    private IEnumerator Glance(Vector2 place)
    {
        // For a place at 100 and a head at 300 the eyes keep their scale of 1 and the head turns
        // by 7. On the other side the eyes are mirrored and the turn is -7.
        var isLeft = place.X < head.Position.X;
        looksAside = true;
        eyes.LocalScale = new(isLeft ? 1 : -1, 1);
        ShowFace();
        head.RotateTo(isLeft ? 7 : -7, 0.18f).SetTag(this).IgnoreTimeScale();
        yield return Wait.RealSeconds(0.9f);
        LookAhead();
    }

    private void LookAhead()
    {
        looksAside = false;
        ShowFace();
        head.RotateTo(0, 0.25f).SetTag(this).IgnoreTimeScale();
    }

    private void SetMood(DogMood newMood)
    {
        mood = newMood;
        ShowFace();
    }
}
