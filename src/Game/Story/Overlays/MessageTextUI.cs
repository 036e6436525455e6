/*
 * Shows one text on a canvas of its own, with a wave or a bounce of its letters if the effect asks
 * for it. Build makes the label, invisible at first, and puts both tweeners on the label's node.
 * Show is a routine: it fades the label in, starts the tweener, waits, and begins the fade out.
 * Every call of Show uses the same label and the same fade field, so a later message takes over
 * from an earlier one.
 */
using System.Collections;
using Pelorin.Miscellaneous;

namespace Pelorin.UI;

/// <summary>Shows the words of cutscenes that nobody says.</summary>
public sealed class MessageTextUI : Manager<MessageTextUI>
{
    private const float FadeSeconds = 0.3f;

    /// <summary>Letters that grow further run into each other, and nobody can read them.</summary>
    private const float LargestLetter = 1.2f;

    private Tween fade;

    public Label MessageText { get; init; } = null!;

    public TextMove MessageTweener_Wave { get; init; } = null!;

    public TextScale MessageTweener_Bounce { get; init; } = null!;

    public static Node Build()
    {
        var canvas = new UiNode("message");
        canvas.Add(new ScreenCanvas { Layer = Layer.OverworldInterface, Order = 3 });
        var place = new UiNode("text", canvas) { Size = new(960, 500) };
        place.AnchorTo(0.5f, 0.82f).AnchoredPosition = Vector2.Zero;
        canvas.Add(new MessageTextUI
        {
            MessageText = place.Add(new Label
            {
                Style = new() { Size = 110, BottomColor = Color.FromHex("#FFE9A8"), Outline = Color.FromHex("#8A2B1F") },
                SmallestSize = 60,
                Alpha = 0,
            }),
            MessageTweener_Wave = place.Add(new TextMove { AutoStart = false }),
            MessageTweener_Bounce = place.Add(new TextScale
            {
                AutoStart = false,
                OffsetScale = new(LargestLetter),
                PunchScale = new(LargestLetter - 1),
            }),
        });
        return canvas;
    }

    /// <summary>Ends when the text begins to fade.</summary>
    public IEnumerator Show(string text, float seconds, ShowMessageCmdTextEffect effect)
    {
        // A fade out left over from the last message would go on pulling Alpha to 0 against the
        // new fade in.
        fade.Kill();
        MessageText.Text = text;
        MessageText.Alpha = 0;
        fade = MessageText.FadeTo(1, FadeSeconds);
        // Any other effect gives null, and the text then just stands still for the given seconds.
        ObjectTweener? tweener = effect switch
        {
            ShowMessageCmdTextEffect.Wave => MessageTweener_Wave,
            ShowMessageCmdTextEffect.Bounce => MessageTweener_Bounce,
            _ => null,
        };
        tweener?.StartTween();
        yield return Wait.Seconds(seconds);
        if (tweener != null)
        {
            yield return tweener.WaitForCompletion();
        }

        // The fade in may still be running where seconds is shorter than FadeSeconds.
        fade.Kill();
        fade = MessageText.FadeTo(0, FadeSeconds);
    }
}
