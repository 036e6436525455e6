/*
 * Builds one looping sequence around two steps that a derived class supplies. TakePose runs
 * together with the fade to StartFade, CatchEye with the fade to EndFade; the closing pause is
 * part of each loop.
 */
namespace Pelorin.Tweens;

/// <summary>Takes a pose, fading, and then catches the eye; a while later it does so again.</summary>
public abstract class CatchingTweener : ObjectTweener
{
    public float StartSeconds { get; init; } = 0.3f;

    public float StartFade { get; init; }

    public float EndFade { get; init; } = 1;

    public int NumberOfLoops { get; init; } = Tween.Endless;

    public float PauseSeconds { get; init; } = 2;

    protected abstract float EndFadeSeconds { get; }

    protected abstract Tween TakePose();

    protected abstract Tween CatchEye();

    protected sealed override Tween CreateTween() => new Sequence(Node)
        .Append(TakePose())
        .Join(Fade(StartFade, StartSeconds))
        .Append(CatchEye())
        .Join(Fade(EndFade, EndFadeSeconds))
        .AppendInterval(PauseSeconds)
        .SetLoops(NumberOfLoops);

    /// <summary>
    /// Without a Drawable on the node the default tween stands in for the fade.
    /// </summary>
    private Tween Fade(float alpha, float seconds) => Node.Get<Drawable>()?.FadeTo(alpha, seconds) ?? default;
}
