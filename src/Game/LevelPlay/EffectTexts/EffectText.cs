/*
 * Shows one shout and removes itself. Build makes the glow, optional rays, label and optional
 * extra line, then adds the component; Started runs Play, which brings everything in, holds it,
 * and takes it out. At the end the node is destroyed and the finished callback runs, which
 * EffectTextService needs to clear its current shout and go on with its queue.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>A shout over the whole screen: its letters jump in one after the other, and leave together.</summary>
internal sealed class EffectText : Component
{
    private const float LetterDelay = 0.022f;
    private const float JumpSeconds = 0.24f;
    private const float LeaveSeconds = 0.2f;

    private Label label = null!;
    private Label? extra;
    private Image glow = null!;
    private UiNode? rays;
    private float seconds;
    private Action finished = null!;

    /// <param name="isTriumph">The sun rises behind it.</param>
    /// <param name="seconds">How long it stands once it is complete.</param>
    public static EffectText Build(
        Node canvas, string text, string? extraText, Color color, Color outline, bool isTriumph, float seconds, Action finished)
    {
        var place = new UiNode("shout", canvas) { Size = new(1040, 700), AnchoredPosition = new(0, 130) };
        var glow = new UiNode("glow", place) { Size = new(1500, 900) }.Add(new Image(Art.Find("light/glow")) { Color = color.WithAlpha(0) });
        var rays = isTriumph ? SunRays.Build(place, 1500) : null;
        // The lower colour of the letters is white moved 45% of the way towards the shout's
        // colour.
        var style = LevelLook.Counter with { Size = 190, BottomColor = Color.Lerp(Color.White, color, 0.45f), Outline = outline, OutlineWidth = 0.15f, LineHeight = 1.02f };
        var label = new UiNode("text", place).Stretch().Add(new Label { Text = text, Style = style, SmallestSize = 90, Wraps = false });
        Label? extra = null;
        if (extraText != null)
        {
            var node = new UiNode("extra", place) { Size = new(900, 140), AnchoredPosition = new(0, -320) };
            extra = node.Add(new Label { Text = extraText, Style = style with { Size = 110 }, Wraps = false });
        }

        // The fields are filled before Add receives the component, so Play finds them all set.
        return place.Add(new EffectText { label = label, extra = extra, glow = glow, rays = rays, seconds = seconds, finished = finished });
    }

    /// <summary>The player goes on below it: it stands where pieces have just gone, and is smaller.</summary>
    public void MakeRoom()
    {
        ((UiNode)Node).AnchoredPosition = new(0, 330);
        // Scales the whole shout. Play animates only the scale of the rays, the label and the
        // extra line, so this size lasts until the end.
        Node.LocalScale = new(0.85f);
    }

    protected override void Started() => Run(Play());

    private IEnumerator Play()
    {
        try
        {
            glow.FadeTo(0.75f, JumpSeconds);
            rays?.LocalScale = Vector2.Zero;
            rays?.ScaleTo(1, 2 * JumpSeconds).SetEase(Ease.OutBack);
            for (var i = 0; i < label.LetterCount; i++)
            {
                // Each letter starts 0.022 s after the one before it. In a text of ten, the last
                // starts at 0.198 s and has landed at 0.438 s.
                JumpIn(label.PoseOf(i), i * LetterDelay);
            }

            if (extra != null)
            {
                extra.Node.LocalScale = Vector2.Zero;
                // Starts one step after the last letter, as if it were the next one.
                extra.Node.ScaleTo(1, JumpSeconds).SetDelay(label.LetterCount * LetterDelay).SetEase(Ease.Back(3));
            }

            // Counts the entry as well, so seconds is the time the complete text stands. Ten
            // letters and 0.45 s give 0.22 + 0.24 + 0.45 = 0.91 s.
            yield return Wait.Seconds(label.LetterCount * LetterDelay + JumpSeconds + seconds);

            glow.FadeTo(0, LeaveSeconds);
            rays?.ScaleTo(0, LeaveSeconds).SetEase(Ease.InQuad);
            label.Node.ScaleTo(new Vector2(1.25f, 0.7f), LeaveSeconds).SetEase(Ease.InBack);
            label.FadeTo(0, LeaveSeconds).SetEase(Ease.InQuad);
            extra?.FadeTo(0, LeaveSeconds);
            yield return Wait.Seconds(LeaveSeconds);
        }
        finally
        {
            // The finally block also runs if Play fails or is disposed early. A shout whose node
            // has already gone must neither destroy it again nor report back.
            if (IsAlive)
            {
                Node.Destroy();
                finished();
            }
        }
    }

    private static void JumpIn(LetterPose letter, float delay)
    {
        // Set at once and not by the delayed tween, so that letters still waiting for their turn
        // are invisible.
        letter.Scale = Vector2.Zero;
        letter.Offset = new(0, -70);
        letter.ScaleTo(Vector2.One, JumpSeconds).SetDelay(delay).SetEase(Ease.Back(2.6f));
        letter.OffsetTo(Vector2.Zero, JumpSeconds).SetDelay(delay).SetEase(Ease.Back(2.2f));
    }
}
