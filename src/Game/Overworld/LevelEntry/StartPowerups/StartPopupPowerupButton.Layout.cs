/*
 * Builds a powerup button from its parts and draws its state. Build assembles the nodes, puts the
 * component on the button's node and leads clicks to Select. ShowAmount and ShowSelection turn the
 * values kept by the other half of the class into pictures and badges. They don't watch those
 * values, so they must be called after a change.
 */
namespace Pelorin.UI;

public sealed partial class StartPopupPowerupButton
{
    private const float Width = 206;

    private static readonly TextStyle Counter = new() { Size = 36, Outline = Looks.OutlineOf(ButtonColor.Coral) };

    /// <summary>
    /// Both looks are made once in Build, and ShowSelection switches between them.
    /// </summary>
    private ButtonLook standard = null!;
    private ButtonLook chosen = null!;
    private Button button = null!;
    private Image background = null!;
    private Image icon = null!;
    private StartPopupPowerupButtonRotate wobble = null!;
    private Label counter = null!;
    /// <summary>
    /// Like check and the counter's node, this is the content inside a badge. The dot around it is
    /// its Parent, and that is what gets shown or hidden.
    /// </summary>
    private UiNode addImage = null!;
    private UiNode check = null!;
    private ParticleSystem sparkles = null!;

    public static StartPopupPowerupButton Build(PopupSection row, StartPopupPowerupType type)
    {
        var standard = row.Looks.SquareButton(ButtonColor.Teal);
        var button = standard.Build(row.Card, type.ToString(), new(Width));
        var node = (UiNode)button.Node;
        var icon = new UiNode("icon", button.Face).Stretch(8).Add(new Image { KeepsAspect = true });
        var made = new StartPopupPowerupButton
        {
            Type = type,
            standard = standard,
            chosen = row.Looks.SquareButton(ButtonColor.Honey),
            button = button,
            background = node.Get<Image>()!,
            icon = icon,
            wobble = icon.Node.Add(new StartPopupPowerupButtonRotate { AutoStart = false, IsLooping = true, DelayBetweenLoops = 2 }),
            sparkles = Sparkles.Build(new UiNode("sparkles", node) { Size = Vector2.Zero }, 14),
            counter = AddBadge(node, "coral", new(0.94f, 0.12f)).Add(new Label { Style = Counter, SmallestSize = 20, Wraps = false }),
            addImage = AddBadge(node, "green", new(0.94f, 0.12f)),
            check = AddBadge(node, "green", new(0.08f, 0.92f)),
        };
        made.addImage.Add(new Image(Art.Find("interface/icons/plus")) { KeepsAspect = true });
        made.check.Add(new Image(Art.Find("interface/icons/check")) { KeepsAspect = true });
        button.Clicked += made.Select;
        node.Add(made);
        node.Add(new HighlightableUIElement(ControlOf(type)));
        return made;
    }

    /// <summary>A dot in a corner of the button, and the place for what it says.</summary>
    private static UiNode AddBadge(Node parent, string color, Vector2 corner)
    {
        // The size of 60 is scaled by 1.2, so the dot covers 72 in the button, and its content
        // grows with it.
        var badge = new UiNode("badge", parent) { Size = new(60), LocalScale = new(1.2f) };
        badge.AnchorTo(corner.X, corner.Y).AnchoredPosition = Vector2.Zero;
        badge.Add(new Image(Art.Find("interface/badges/" + color)));
        // Inset by 10 on every side, which leaves 40 of the 60 for a picture or a label.
        return new UiNode("content", badge).Stretch(10);
    }

    /// <summary>
    /// PowerupButtonGroup builds a button for every enum value, so a new type without its own arm
    /// would share the last control here and the last picture in PictureOf.
    /// </summary>
    private static TutorialElementUIType ControlOf(StartPopupPowerupType type) => type switch
    {
        StartPopupPowerupType.Dynamite => TutorialElementUIType.DynamiteStartPowerup,
        StartPopupPowerupType.CrossColorChangerAndColorBomb => TutorialElementUIType.CCCBStartPowerup,
        _ => TutorialElementUIType.ColorBangStartPowerup,
    };

    /// <summary>
    /// Counter and plus share the lower right corner, and their conditions exclude each other. An
    /// unlocked powerup shows the counter with 3 in stock and the plus with 0, but neither with 0
    /// while powerups are free. A locked one shows only the lock.
    /// </summary>
    private void ShowAmount()
    {
        icon.Sprite = Art.Find(IsUnlocked ? PictureOf(Type) : "interface/icons/lock");
        counter.Text = amount.ToString();
        counter.Node.Parent!.Active = IsUnlocked && amount > 0;
        addImage.Parent!.Active = IsUnlocked && amount <= 0 && !IsFree;
    }

    /// <summary>
    /// The background and the button's own sprites must come from the same look, so they change
    /// together.
    /// </summary>
    private void ShowSelection()
    {
        var look = IsSelected ? chosen : standard;
        background.Sprite = look.Sprite;
        button.Sprites = look.Sprites;
        check.Parent!.Active = IsSelected;
    }

    private static string PictureOf(StartPopupPowerupType type) => type switch
    {
        StartPopupPowerupType.Dynamite => "level/powerups/dynamite",
        StartPopupPowerupType.CrossColorChangerAndColorBomb => "level/powerups/paint-any",
        _ => "level/powerups/color-bomb-any",
    };
}
