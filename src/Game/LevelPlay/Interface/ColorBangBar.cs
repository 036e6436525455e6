/*
 * Builds and drives the charge bar in the footer, with its fill, marks, icon and number. Build
 * sets the nodes that everything else uses. Show then sets the goal, and as long as that is 0
 * SetCount does nothing. Each later SetCount renews the number, the shaking of the icon and the
 * fill, and the tweens kept in filling and bounce let it stop what still runs from the count
 * before.
 */
using System.Text.RegularExpressions;

namespace Pelorin.BubbleMinigame;

/// <summary>Fills with every popped piece. Once it is full, the popped group leaves a colour bang.</summary>
public sealed class ColorBangBar : Component
{
    /// <summary>
    /// The share of the goal from which the icon shakes: with a goal of 50, from 45 on.
    /// </summary>
    private const float NearlyFull = 0.9f;
    private const float TextSize = 34;
    /// <summary>
    /// How far ShowCount moves the characters for each hidden zero, 19.38 at this text size. It has
    /// to fit the digits of the font, or gaps or overlaps appear.
    /// </summary>
    private const float DigitWidth = 0.57f * TextSize;

    private UiNode bar = null!;
    private UiNode icon = null!;
    private Slider slider = null!;
    private Label text = null!;
    private Tween filling;
    private Tween bounce;
    private int goal;

    public int Count { get; private set; }

    public static ColorBangBar Build(UiNode footer)
    {
        var bar = LevelLook.PlaceImage(footer, "interface/controls/track", 384, 63, 700, 54);
        var room = new UiNode("room", bar.Node).Stretch(9, 9, 44, 9);
        var fill = new UiNode("fill", room).Stretch();
        fill.Add(new Image(Art.Find("interface/controls/fill-honey")));
        // Three marks, at a quarter, half and three quarters of the track.
        for (var mark = 1; mark < 4; mark++)
        {
            var node = new UiNode("mark", room) { Size = new(4, 28) };
            node.AnchorTo(mark / 4f, 0.5f).AnchoredPosition = Vector2.Zero;
            node.Add(new Image(Art.Find("interface/level/charge-mark")));
        }

        var icon = LevelLook.PlaceImage(footer, "interface/level/charge", 720, 63, 92, 92);
        new UiNode("bang", icon.Node) { Size = new(64) }.Add(new Image(Art.Find("level/powerups/color-bang-any")));
        var text = new UiNode("count", bar.Node) { Size = new(260, 46) }.Add(new Label
        {
            Style = LevelLook.Counter with { Size = TextSize, Outline = Color.FromHex("#2E1C38"), BottomColor = null },
            Wraps = false,
        });
        bar.Node.Add(new HighlightableUIElement(TutorialElementUIType.ColorBangSlider));
        return bar.Node.Add(new ColorBangBar
        {
            bar = (UiNode)bar.Node,
            icon = (UiNode)icon.Node,
            slider = room.Add(new Slider { Fill = fill, Interactable = false }),
            text = text,
        });
    }

    /// <param name="amount">The pieces that a colour bang takes.</param>
    public void Show(int amount)
    {
        goal = amount;
        // An amount of 0 takes the bar out of the level.
        bar.Active = icon.Active = amount > 0;
        ShowCount();
    }

    public void SetCount(int count)
    {
        if (goal <= 0)
        {
            return;
        }

        Count = count;
        ShowCount();
        LetIconBounce(count >= NearlyFull * goal);
        // Otherwise the old tween, or a discharge that still runs, would pull the slider against
        // the new one.
        filling.Kill();
        if (count > 0)
        {
            filling = slider.ValueTo((float)count / goal, 0.5f);
        }
        else
        {
            ShowDischarge();
        }
    }

    /// <summary>Zeros that only keep the places are not shown, and the others close up.</summary>
    private void ShowCount()
    {
        var count = $"{Count:00} / {goal:000}";
        text.Text = count;
        // Finds leading zeros that have a digit after them, so the last 0 of "00" stays. "07 /
        // 050" gives the places 0 and 5.
        var hidden = Regex.Matches(count, @"\b0+(?=\d)").SelectMany(zeros => Enumerable.Range(zeros.Index, zeros.Length)).ToArray();
        for (var i = 0; i < count.Length; i++)
        {
            text.PoseOf(i).Color = Color.White.WithAlpha(hidden.Contains(i) ? 0 : 1);
            // Each character moves left by one digit for every hidden zero before it, and all move
            // right by half the hidden ones, which keeps the text centred. In "07 / 050" the 7
            // stays put and the final "50" moves one digit left.
            text.PoseOf(i).Offset = new((hidden.Length / 2f - hidden.Count(zero => zero < i)) * DigitWidth, 0);
        }
    }

    /// <summary>
    /// Fills the bar to its end before emptying it, whatever it showed before. The icon's shake
    /// waits 0.2 seconds and so begins as the bar empties.
    /// </summary>
    private void ShowDischarge()
    {
        icon.Knock(0.5f, 0.5f);
        filling = new Sequence(Node)
            .Append(slider.ValueTo(1, 0.2f))
            .Append(slider.ValueTo(0, 0.2f));
        icon.ShakePosition(new Vector2(5, 0), 0.2f).SetDelay(0.2f);
    }

    private void LetIconBounce(bool isNearlyFull)
    {
        // The running tween itself tells whether the icon is shaking. Without this check each new
        // count would start the shake again.
        if (isNearlyFull == bounce.IsActive)
        {
            return;
        }

        bounce.Kill();
        // A killed shake leaves the icon at whatever scale it had just then.
        icon.LocalScale = Vector2.One;
        if (isNearlyFull)
        {
            bounce = new Sequence(icon).AppendInterval(0.2f).Append(icon.ShakeScale(new Vector2(0.2f), 0.8f, vibrato: 8)).SetLoops();
        }
    }
}
