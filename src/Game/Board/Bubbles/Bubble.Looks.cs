/*
 * Draws a piece from a shadow, a picture and two icon sprites, and lays a ring of light and a
 * swelling over them as a highlight. SetUpLook puts all of it back to a fresh state whenever Setup
 * takes the piece into use. The ring is made on first need and then kept. Size goes through Swell
 * and Wobble, which share one tween, so a new effect ends the one before.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The pictures of a piece, and what draws the eye to it.</summary>
public partial class Bubble
{
    private const float PaintSeconds = 0.3f;
    private const float CheerSeconds = 0.45f;
    private const float HighlightSeconds = 0.7f;
    private const float RingFadeSeconds = 0.15f;

    /// <summary>
    /// Taps are caught in an upright capsule of one column pitch by one row pitch, whatever the
    /// picture's own shape.
    /// </summary>
    private static readonly CapsuleArea Area = CapsuleArea.Upright(new(BubbleHelper.ColumnPitch, BubbleHelper.RowPitch));

    private static readonly Color KeyColor = Vostrel.Engine.Drawing.Color.FromHex("#D98A00");

    private readonly SpriteView shadow = new() { Order = BoardOrder.Shadows };
    private readonly SpriteView picture = new() { Order = BoardOrder.Pieces, TapArea = Area };
    private readonly SpriteView iconBack = new() { Order = BoardOrder.Icons, Enabled = false };
    private readonly SpriteView iconFront = new() { Order = BoardOrder.Icons, Enabled = false };
    private readonly GroupAlpha visibility = new();
    private SpriteView? ring;
    private SpriteView? ringGlow;
    private Tween ringLight;
    private Tween highlight;
    private IconTypes icon;

    /// <summary>The small picture on the piece.</summary>
    public IconTypes SpecialIcon
    {
        get => icon;
        set
        {
            icon = value;
            iconFront.Enabled = value != IconTypes.None;
            iconBack.Enabled = value != IconTypes.None;
            if (value == IconTypes.None)
            {
                return;
            }

            iconFront.Sprite = Art.Find(PictureOf(value));
            iconBack.Sprite = Art.Find("level/icons/back");
            // The tint is read from the piece's colour at this moment, so the colour must be set
            // before the icon. The key alone has a fixed colour.
            iconFront.Color = value == IconTypes.PadlockKey ? KeyColor : BubbleColorHelper.GetColor(Color, BubbleColorHelperEnum.SpecialIconColor);
        }
    }

    public bool IsKeyBubble() => icon == IconTypes.PadlockKey;

    /// <summary>Swells twice, to show the player where to look.</summary>
    public void DoTheBubbleHighlight()
    {
        // Swell would cut off a running effect, such as the endless pulse of a lesson, so a
        // highlight gives way to it.
        if (!Tutorial.TutorialRunning && !IsDestroyed && !swell.IsActive)
        {
            // The four steps take 0.15 + 0.2 + 0.15 + 0.2 = 0.7 seconds, which is
            // HighlightSeconds, so the ring goes out as the swelling ends. Change them together.
            highlight = Swell(new(1.2f, 0.15f), new(1, 0.2f), new(1.2f, 0.15f), new(1, 0.2f));
            ShowRing(HighlightSeconds);
        }
    }

    /// <summary>There is something else to look at now.</summary>
    internal void EndHighlight()
    {
        if (highlight.IsActive)
        {
            highlight.Kill();
            ringLight.Kill();
            // Killing the tweens can leave the piece half swollen and the ring half lit, so both
            // are put back by hand. The ring exists here, because a highlight is only started
            // together with ShowRing.
            Swelling = Vector2.One;
            ring!.Alpha = ringGlow!.Alpha = 0;
        }
    }

    /// <summary>A ring of light around the piece.</summary>
    internal void ShowRing(float seconds)
    {
        if (ring == null)
        {
            ring = Node.Add(new SpriteView { Sprite = Art.Find("level/links/ring"), Order = BoardOrder.Links + 1 });
            ringGlow = Node.Add(new SpriteView { Sprite = Art.Find("level/links/ring-glow"), Order = BoardOrder.Links });
        }

        ringGlow!.Color = BubbleColorHelper.GetColor(Color, BubbleColorHelperEnum.GlowSpriteColor);
        ring.Alpha = ringGlow.Alpha = 0;
        // An earlier run would go on changing the same two alphas.
        ringLight.Kill();
        // Of 0.7 seconds, 0.15 go to fading in, 0.4 to holding and 0.15 to fading out. Below 0.3
        // seconds the hold is zero and the ring still takes 0.3 in all.
        ringLight = new Sequence(Node)
            .Append(ring.FadeTo(1, RingFadeSeconds))
            .Join(ringGlow.FadeTo(1, RingFadeSeconds))
            .AppendInterval(Math.Max(0, seconds - 2 * RingFadeSeconds))
            .Append(ring.FadeTo(0, RingFadeSeconds))
            .Join(ringGlow.FadeTo(0, RingFadeSeconds));
    }

    /// <summary>Has just been given this colour.</summary>
    internal void ShowPainted()
    {
        Game.Particles.Paint(Node.Position, Color);
        Wobble(new(0.22f), PaintSeconds, vibrato: 8);
    }

    /// <summary>Is glad about the win.</summary>
    internal void Cheer(float delay) => Wobble(new(0.16f), CheerSeconds, vibrato: 6).SetDelay(delay);

    /// <summary>The level is over: the piece fades with everything else.</summary>
    public void FadeOutBubble(float fadeTime = 0.5f) => Fade(0, fadeTime);

    public void FadeInBubble(float fadeTime) => Fade(1, fadeTime);

    /// <summary>
    /// The piece stays hidden while it moves, as long as the visibility of its move does not
    /// change: HideBetweenCells writes the alpha only when its value differs from the last.
    /// </summary>
    internal void Hide() => visibility.Alpha = 0;

    /// <summary>
    /// The setter returns early for None, so the key is the picture for the remaining icons only.
    /// </summary>
    private static string PictureOf(IconTypes icon) => icon switch
    {
        IconTypes.Dynamite => "level/icons/dynamite",
        IconTypes.ColorBomb => "level/icons/color-bomb",
        IconTypes.CrossColorChanger => "level/icons/paint",
        _ => "level/icons/key",
    };

    private void Fade(float alpha, float seconds) => Node.FadeTo(alpha, seconds).SetEase(Ease.Linear);

    /// <summary>Something about the piece has changed that can be seen.</summary>
    protected void RefreshLook() => ShowLook(picture, shadow);

    /// <summary>
    /// Undoes what the last use left behind: Dispose stops the taps, and FadeAway turns off the
    /// shadow and fades the picture to 0. Setup calls this after it has set the identity, which
    /// RefreshLook and the icon's tint depend on.
    /// </summary>
    private void SetUpLook()
    {
        picture.CatchesTaps = true;
        picture.Alpha = 1;
        visibility.Alpha = 1;
        Node.LocalRotation = 0;
        if (ring != null)
        {
            ring.Alpha = ringGlow!.Alpha = 0;
        }

        shadow.Enabled = true;
        SpecialIcon = IconTypes.None;
        RefreshLook();
    }

    protected override void Created()
    {
        Node.Add(visibility);
        Node.Add(shadow);
        Node.Add(picture);
        Node.Add(iconBack);
        Node.Add(iconFront);
    }
}
