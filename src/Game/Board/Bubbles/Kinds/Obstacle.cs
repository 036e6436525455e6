/*
 * Gives obstacles their common look, hit and end, while subclasses supply the picture, the shadow
 * and the debris. Look is read anew at each refresh, so a subclass changes its state first and
 * then calls RefreshLook.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A piece that stands in the way: it shakes when it is hit, and breaks in its own manner.</summary>
public abstract class Obstacle : Bubble
{
    private const float HitSeconds = 0.25f;

    private protected static BoardParticles Particles => ServiceManager.GetService<GameService>().Particles;

    protected virtual Sprite? Look => PieceArt.Find(BubbleTypeWithColor, HitsLeft);

    protected virtual string ShadowName => "level/shadows/piece";

    protected override bool IsStiff => true;

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = Look;
        shadow.Sprite = Art.Find(ShadowName);
    }

    protected override void ShowHit(int hitsLeft)
    {
        // Look goes by HitsLeft, not by the argument, so that must already hold the new count.
        RefreshLook();
        Wobble(new(0.14f, -0.14f), HitSeconds, vibrato: 12);
    }

    /// <summary>Its debris flies off.</summary>
    protected abstract void Burst(BubbleDisposeReasons reason);

    protected override void ShowEnd(BubbleDisposeReasons reason)
    {
        // A painted obstacle is replaced, not broken, so it gets the common ending without debris
        // or fade.
        if (reason == BubbleDisposeReasons.GotColored)
        {
            base.ShowEnd(reason);
            return;
        }

        Burst(reason);
        FadeAway();
    }

    protected static void PlayChainSound() => ServiceManager.GetService<PLAudioService>()
        .Play(SoundEnum.BlockerChainDestroy, SoundBus.Puzzle, 1, playSoundEffectOnce: true);
}
