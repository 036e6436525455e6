/*
 * Builds a row of the task list and animates it. Build puts two buttons on the same spot, of which
 * UpdateDisplay shows one, and SetTask must follow before anything moves, since the animations
 * need the popup and the task. Appear brings the row in and ends with Invite, which draws
 * attention to a task that can be paid for. MoveStarsToButton and MoveStarTo both send their stars
 * through FlyStar.
 */
using System.Collections;

namespace Pelorin.UI.Popups;

public sealed partial class TaskListItem
{
    private static readonly Vector2 ButtonSize = new(244, 150);

    private Button activeButton = null!;
    private Button disabledButton = null!;
    private Label taskText = null!;
    private Label taskCostTextActive = null!;
    private Label taskCostTextDisabled = null!;
    private Image taskImage = null!;
    private ParticleSystem particles = null!;
    private Tween opening;
    private Tween invitation;

    /// <summary>
    /// Found by the name that AddButton gives the node, so the two must stay the same.
    /// </summary>
    private Node StarImage => activeButton.Face!.FindChild("star")!;

    public static TaskListItem Build(PopupSection list)
    {
        var node = new UiNode("task", list.Card) { Size = new(100, 204) };
        node.Add(new LayoutElement { FlexibleWidth = 1 });
        node.Add(new Image(Art.Find("interface/panels/inset")));
        var frame = new UiNode("frame", node) { Size = new(172) };
        frame.AnchorTo(0, 0.5f).AnchoredPosition = new(104, 0);
        frame.Add(new Image(Art.Find("interface/panels/inset")) { Color = Color.FromHex("#D5F0E6") });
        // The right margin is 244 + 40 = 284. The button takes up 244 + 18 = 262 of it, which
        // leaves 22 between text and button.
        var text = new UiNode("text", node).Stretch(208, 16, ButtonSize.X + 40, 16);
        var green = list.Looks.Button(ButtonColor.Green);
        var activeButton = AddButton(node, green, out var activeCost);
        // This button only looks disabled, because its click still leads to where stars are won.
        // The disabled sprite therefore becomes its normal one, and the set of sprites for the
        // other states is dropped.
        var grey = green with { Sprite = green.Sprites?.Disabled, Sprites = null, Text = green.Text with { Outline = green.DisabledText!.Outline } };
        var disabledButton = AddButton(node, grey, out var disabledCost);
        var item = node.Add(new TaskListItem
        {
            taskImage = new UiNode("picture", frame).Stretch(12).Add(new Image { KeepsAspect = true }),
            taskText = text.Add(new Label { Style = new() { Size = 42, Color = Looks.OnCream, LineHeight = 1.15f }, Alignment = new(0, 0.5f), SmallestSize = 28 }),
            activeButton = activeButton,
            disabledButton = disabledButton,
            taskCostTextActive = activeCost,
            taskCostTextDisabled = disabledCost,
            particles = AddSparks(activeButton.Face!),
        });
        activeButton.Clicked += item.OnButtonClicked;
        activeButton.Node.Add(new HighlightableUIElement(TutorialElementUIType.StartCutsceneButton));
        // Both buttons share a handler, which checks the stars anew and does not rely on which one
        // was clicked.
        disabledButton.Clicked += item.OnButtonClicked;
        return item;
    }

    /// <summary>One star after the other flies from the header onto the button.</summary>
    /// <param name="start">Where the stars are.</param>
    public IEnumerator MoveStarsToButton(Node start)
    {
        // Stopping the beat leaves the star at whatever size it had, so the scale is put back by
        // hand.
        invitation.Kill();
        StarImage.LocalScale = Vector2.One;
        var flight = default(Tween);
        // A task that costs nothing still sends one star. For a cost of 3 they start at 0, 0.375
        // and 0.75 seconds.
        for (var left = Math.Max(1, Task.TaskCost); left > 0; left--)
        {
            flight = FlyStar(start.Position, StarImage, -Vector2.UnitX, Bounce);
            yield return Wait.Seconds(SecondsBetweenStars);
        }

        // Waiting for the last flight is enough: flights differ by at most 0.15 seconds, less than
        // the 0.375 between two starts, so no earlier star lands after it.
        yield return flight;
    }

    /// <summary>One more star, for the challenge that runs meanwhile.</summary>
    public Tween MoveStarTo(Vector2 place) => FlyStar(StarImage.Position, place, Vector2.UnitX, () => { });

    private static Button AddButton(UiNode item, ButtonLook look, out Label cost)
    {
        var button = look.Build(item, "buy", ButtonSize);
        ((UiNode)button.Node).AnchorTo(1, 0.5f).AnchoredPosition = new(-ButtonSize.X / 2 - 18, 0);
        PLButton.AddTo(button, opensPopup: true);
        var star = new UiNode("star", button.Face) { Size = new(88), AnchoredPosition = new(-44, 2) };
        star.Add(new Image(Art.Find("currency/star")) { KeepsAspect = true });
        var text = new UiNode("cost", button.Face) { Size = new(90, 90), AnchoredPosition = new(46, 2) };
        cost = text.Add(new Label { Style = look.Text with { Size = 66 }, Wraps = false, SmallestSize = 40 });
        return button;
    }

    private static ParticleSystem AddSparks(UiNode button) =>
        Sparkles.Build(new UiNode("sparks", button) { AnchoredPosition = new(-44, 2) }, count: 16, reach: 1.4f);

    private void Appear()
    {
        Node.LocalScale = new(0.8f);
        Node.GetOrAdd<GroupAlpha>().Alpha = 0;
        // Rows come in one after the other: the fourth, with index 3, waits 0.21 seconds and is in
        // place at 0.51. The tween is kept because OpenAnimationIsRunning asks it.
        opening = new Sequence(Node)
            .AppendInterval(0.07f * Node.SiblingIndex)
            .Append(Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack))
            .Join(Node.FadeTo(1, 0.15f))
            .Append(Invite);
    }

    /// <summary>Its star sparkles, then beats slowly.</summary>
    private void Invite()
    {
        // Checked when the row has arrived and not when it sets out, since stars may have been
        // spent or sent off in between.
        if (CanBeBought && !popup.StarIsActive)
        {
            particles.Play();
            // Repeats every 1.4 seconds until MoveStarsToButton kills it, which is why it is kept
            // in a field.
            invitation = new Sequence(StarImage)
                .Append(StarImage.ScaleTo(1.14f, 0.7f).SetEase(Ease.InOutSine))
                .Append(StarImage.ScaleTo(1, 0.7f).SetEase(Ease.InOutSine))
                .SetLoops();
        }
    }

    private Tween FlyStar(Vector2 start, Destination end, Vector2 bend, Action landed)
    {
        // A child of the popup and not of the row, because it travels between the row and other
        // places in the popup.
        var star = new UiNode("flying star", popup.Node) { Size = new(92) };
        star.Add(new Image(Art.Find("currency/star")) { KeepsAspect = true });
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.StarCount, SoundBus.SFX, volume: 0.7f);
        return CurveAnimationHelper.MoveAlongCurve(star, start, end, Runtime.Random.Range(0.6f, 0.75f), bend, randomCurveStrength: true).AddComplete(() =>
        {
            star.Destroy();
            landed();
        });
    }

    private void Bounce()
    {
        particles.Play();
        // Stars can land less than the 0.3 seconds of a punch apart. Finishing the last punch
        // first lets each one start from the normal size, or they would add up.
        Runtime.Tweens.CompleteAll(activeButton.Node);
        activeButton.Node.PunchScale(0.12f, 0.3f, vibrato: 5);
    }
}
