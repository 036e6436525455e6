/*
 * Lays a dark sheet over its canvas and decides which taps get past it. The sheet is drawn only
 * outside the masks of the two holes, and Catches leaves the same areas open to taps. FadeOut
 * darkens and FadeIn brings the light back, both through Fade.
 */
namespace Pelorin.UI.Tutorial;

/// <summary>Darkens everything below it and keeps taps from it, but for its holes.</summary>
internal sealed class TutorialOverlay : Component, ITapFilter
{
    private const float Darkness = 0.375f;

    private Image sheet = null!;

    public TutorialHole Round { get; private set; } = null!;

    public TutorialHole Oval { get; private set; } = null!;

    public static TutorialOverlay Build(UiNode canvas)
    {
        var node = new UiNode("overlay", canvas).Stretch();
        return node.Add(new TutorialOverlay
        {
            sheet = node.Add(new Image(Sprite.Solid) { Color = Color.Black.WithAlpha(0), Masking = Masking.OutsideOnly }),
            Round = TutorialHole.Build(canvas, isRound: true),
            Oval = TutorialHole.Build(canvas, isRound: false),
        });
    }

    public void FadeOut(float duration, bool blocking)
    {
        sheet.CatchesTaps = blocking;
        Fade(Darkness, duration);
    }

    public void FadeIn(float duration)
    {
        // Taps are let through at once, not only when the fade has ended.
        sheet.CatchesTaps = false;
        Fade(0, duration);
    }

    bool ITapFilter.Catches(Vector2 world) => !Round.Contains(world) && !Oval.Contains(world);

    private void Fade(float alpha, float seconds)
    {
        // A fade still under way would otherwise pull the alpha towards its own goal.
        Runtime.Tweens.KillAll(Node);
        // The fade keeps its pace when game time is slowed or stopped.
        sheet.FadeTo(alpha, seconds).IgnoreTimeScale();
    }
}
