/*
 * Animates a hand that comes in, closes on one place, moves to another, waves and shrinks away.
 * StartMoving runs these steps strictly one after the other and only draws: the pieces themselves
 * are traded by MagicHandBooster, just before it starts this routine. One hand node and its
 * particle systems are built in Created and used again for each trade.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>The gloved hand that takes hold of a piece and swings it over to its neighbour.</summary>
internal sealed class MagicHandHelper : Component
{
    /// <summary>From its first sparkle until it moves the pieces.</summary>
    public const float GripSeconds = ReachSeconds + CloseSeconds;

    /// <summary>
    /// Together with CloseSeconds this makes GripSeconds, 0.35 + 0.12 = 0.47 s, which
    /// MagicHandBooster hands to Hold. Changing either one therefore also changes that hold.
    /// </summary>
    private const float ReachSeconds = 0.35f;
    private const float CloseSeconds = 0.12f;
    private const float MoveSeconds = 0.18f;
    private const float WaveSeconds = 0.16f;
    private const float LeaveSeconds = 0.25f;

    /// <summary>
    /// Offset from the piece at which the hand appears, and by which it departs again from the
    /// second place.
    /// </summary>
    private static readonly Vector2 Approach = new(0.5f, -1.4f);

    private Node hand = null!;
    private SpriteView picture = null!;
    private Sprite? open;
    private Sprite? closed;
    private ParticleSystem smallParticles = null!;
    private ParticleSystem bigParticles = null!;
    private ParticleSystem trail = null!;

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    /// <summary>
    /// Takes about 1.22 s: 0.35 to reach, 0.12 to close, 0.18 to move, twice 0.16 to wave and 0.25
    /// to leave.
    /// </summary>
    public IEnumerator StartMoving(Vector2 first, Vector2 second)
    {
        yield return Reach(first);
        yield return Grip();
        yield return MoveBubbles(first, second);
        yield return WaveGoodbye();
        hand.Active = false;
    }

    protected override void Created()
    {
        open = Art.Find("level/boosters/magic-hand");
        closed = Art.Find("level/boosters/magic-hand-grip");
        hand = BoosterPicture.Build(Node, "magic-hand");
        picture = hand.Get<SpriteView>()!;
        smallParticles = Sparkles.Build(new Node("sparkles", hand), 14);
        smallParticles.Layer = Layer.FlyingObjective;
        // Hangs on the component's own node and not on the hand, so the burst stays between the
        // two places while the hand moves on.
        bigParticles = ImpactEffect.Build(Node);
        trail = BuildTrail();
    }

    private IEnumerator Reach(Vector2 place)
    {
        Audio.Play(SoundEnum.BoosterMagicHandSparkle, SoundBus.UI, 0.55f, playSoundEffectOnce: true);
        picture.Sprite = open;
        hand.ShowAt(place + Approach, 0.3f);
        hand.LocalRotation = -25;
        smallParticles.Play();
        // Turning, growing and moving start together and last equally long, so waiting for the
        // move alone covers all three.
        hand.RotateTo(0, ReachSeconds).SetEase(Ease.OutBack);
        hand.ScaleTo(1.15f, ReachSeconds).SetEase(Ease.OutBack);
        yield return hand.MoveTo(place, ReachSeconds).SetEase(Ease.OutCubic);
    }

    private IEnumerator Grip()
    {
        picture.Sprite = closed;
        yield return hand.ScaleTo(1, CloseSeconds).SetEase(Ease.OutQuad);
    }

    private IEnumerator MoveBubbles(Vector2 first, Vector2 second)
    {
        Audio.Play(SoundEnum.BoosterMagicHandSwap, SoundBus.UI, 1, frequencyDucking: true);
        bigParticles.Node.Position = (first + second) / 2;
        bigParticles.Play();
        // Runs only while the hand travels: it starts with the move and stops as soon as the hand
        // has arrived.
        trail.Play();
        yield return hand.MoveTo(second, MoveSeconds).SetEase(Ease.OutQuad);
        trail.Stop();
    }

    private IEnumerator WaveGoodbye()
    {
        picture.Sprite = open;
        smallParticles.Play();
        yield return hand.RotateTo(18, WaveSeconds).SetEase(Ease.OutQuad);
        yield return hand.RotateTo(-14, WaveSeconds);
        // Not waited for, because the shrinking below starts at the same moment and lasts as long.
        // StartMoving may switch the hand off once that is over.
        hand.MoveTo(hand.Position + Approach, LeaveSeconds).SetEase(Ease.InQuad);
        yield return hand.ScaleTo(0, LeaveSeconds).SetEase(Ease.InBack);
    }

    private ParticleSystem BuildTrail() => new Node("trail", hand).Add(new ParticleSystem
    {
        Sprites = Art.FindEffects("twinkle", "spark", "soft-dot"),
        Layer = Layer.FlyingObjective,
        Order = 9,
        PlaysWhenActivated = false,
        StaysBehind = true,
        Loops = true,
        RatePerUnit = 14,
        Lifetime = new(0.3f, 0.7f),
        Speed = new(0.2f, 1.2f),
        Size = new(0.2f, 0.5f),
        Angle = new(0, 360),
        Spin = new(-200, 200),
        Shape = EmissionShape.Circle(0.35f),
        Growth = (1, 0),
        GrowthEase = Ease.InQuad,
        StartColor = ParticleColor.Between(Color.FromHex("#FFF6C0"), Color.FromHex("#C99BFF")),
    });
}
