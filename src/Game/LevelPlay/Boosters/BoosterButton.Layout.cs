/*
 * Builds the booster button's node tree and holds the changes of look that pressing and counting
 * call for. Build joins the parts and wires the click, so that listeners of Clicked run before
 * PressButton decides what the press does. UpdateCounter chooses between three badges by the count
 * and isUnlimited, while ButtonToggle moves glow, sprite and size together. The glow's Active flag
 * doubles as the record of whether the button looks selected.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class BoosterButton
{
    private const float SelectedSize = 1.14f;

    /// <summary>
    /// Build fills these fields, so an instance made without it would fail at its first counter
    /// update.
    /// </summary>
    private Button button = null!;
    private Image surface = null!;
    private Label counter = null!;
    private Node plus = null!;
    private Node infinity = null!;
    private Node glow = null!;
    private ParticleSystem sparks = null!;

    private UiNode Sheet => (UiNode)Node;

    /// <param name="size">Width and height.</param>
    public static BoosterButton Build(Node parent, BoosterType type, float x, float y, float size)
    {
        var place = LevelLook.Place(parent, type.ToString(), x, y, size, size);
        var glow = new UiNode("glow", place) { Active = false }.Stretch(-size * 0.3f);
        glow.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFF2A0") });

        var button = new Looks(Runtime.Platform.Assets).SquareButton(ButtonColor.Teal).Build(place, "button", new(size));
        ((UiNode)button.Node).Stretch();
        new UiNode("icon", button.Face).Stretch(-size * 0.02f).Add(new Image(Art.Find("level/boosters/" + NameOf(type))) { KeepsAspect = true });

        var result = new BoosterButton
        {
            BoosterType = type,
            button = button,
            surface = button.Node.Get<Image>()!,
            glow = glow,
            counter = LevelLook.AddNumber(BuildBadge(place, ButtonColor.Coral, size), ButtonColor.Coral),
            plus = BuildBadge(place, ButtonColor.Green, size, "plus"),
            infinity = BuildBadge(place, ButtonColor.Coral, size, "infinity"),
            sparks = Sparkles.Build(place, 14, 0.8f),
        };
        button.Clicked += () =>
        {
            // Goes out before PressButton, and also when that returns early, for example because
            // the button is locked.
            result.Clicked?.Invoke(result);
            result.PressButton();
        };
        place.Add(new HighlightableUIElement(ControlOf(type)));
        return place.Add(result);
    }

    public void UpdateCounter(int newCount)
    {
        counter.Text = newCount.ToString();
        // The label's parent is its badge, which has to vanish along with the number. A count of 3
        // shows the number, 0 shows the plus, and an unlimited booster shows the infinity sign
        // whatever its count.
        counter.Node.Parent!.Active = !isUnlimited && newCount != 0;
        plus.Active = !isUnlimited && newCount == 0;
        infinity.Active = isUnlimited;
    }

    /// <summary>A lesson stands before the board.</summary>
    public void DisableButtons() => button.Interactable = false;

    public void EnableButtons() => button.Interactable = true;

    /// <summary>In hand or not.</summary>
    public void ButtonToggle(bool turnOn)
    {
        // Stands before the early return, so that a call which leaves the look unchanged still
        // ends the highlight.
        StopHighlight();
        // Without this check, a repeated call would restart the tween, and one that turns on would
        // play sound and sparks again.
        if (turnOn == glow.Active)
        {
            return;
        }

        glow.Active = turnOn;
        surface.Sprite = Art.Find("interface/square-buttons/" + (turnOn ? "honey" : "teal"));
        // A quick change of mind would otherwise leave two sequences pulling at the same scale.
        Runtime.Tweens.KillAll(Sheet);
        if (!turnOn)
        {
            new Sequence(Sheet).Append(Sheet.ScaleTo(0.9f, 0.1f)).Append(Sheet.ScaleTo(1, 0.2f).SetEase(Ease.OutBack));
            return;
        }

        sparks.Play();
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.BoosterActivate, SoundBus.UI, 0.65f);
        new Sequence(Sheet)
            .Append(Sheet.ScaleTo(new Vector2(1.05f, 1.32f), 0.14f))
            .Append(Sheet.ScaleTo(new Vector2(1.25f, 1.05f), 0.08f))
            .Append(Sheet.ScaleTo(SelectedSize, 0.12f));
        HighlightBubbles();
    }

    /// <summary>Something new has arrived in the stock.</summary>
    public void Wobble()
    {
        Sheet.Knock(0.25f, 0.5f);
        sparks.Play();
    }

    private static string NameOf(BoosterType type) => type switch
    {
        BoosterType.Hammer => "hammer",
        BoosterType.ColorBang => "color-bang",
        _ => "crystal-ball",
    };

    /// <summary>
    /// The default arm stands for the crystal ball, here and in NameOf, so a further kind of button
    /// needs its own arm in both.
    /// </summary>
    private static TutorialElementUIType ControlOf(BoosterType type) => type switch
    {
        BoosterType.Hammer => TutorialElementUIType.HammerBoosterButton,
        BoosterType.ColorBang => TutorialElementUIType.ColorBangBoosterButton,
        _ => TutorialElementUIType.CrystallBallBoosterButton,
    };

    private static UiNode BuildBadge(Node place, ButtonColor color, float size, string? icon = null)
    {
        // Centre and size follow the button: at a size of 100 the badge lies at 86, 86 and
        // measures 37.
        var badge = LevelLook.PlaceBadge(place, color, size * 0.86f, size * 0.86f, size * 0.37f);
        if (icon != null)
        {
            Icon.AddTo(badge, icon, inset: 9);
        }

        return badge;
    }
}
