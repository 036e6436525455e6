/*
 * Builds the nodes of one present in the season popup and shows its state. Build puts picture,
 * amount and signs on a face, wires the button to OnClick and attaches the finished entry to the
 * node. Show then switches glow, signs and fading by whether the present is collected, can be
 * collected, and lies on a purchased track.
 */
namespace Pelorin.UI.Popups;

public sealed partial class SeasonpassEntry
{
    private Image icon = null!;
    private Label amountText = null!;
    private UiNode glow = null!;
    private UiNode checkmark = null!;
    private UiNode padlock = null!;
    private UiNode collectSign = null!;
    /// <summary>
    /// Covers picture and amount only, so fading a collected present leaves its check mark at full
    /// strength.
    /// </summary>
    private GroupAlpha goods = null!;
    /// <summary>
    /// Does not start by itself, so the punch of the picture has to be triggered.
    /// </summary>
    private ObjectTweener tweener = null!;

    public static SeasonpassEntry Build(UiNode node, bool isGolden)
    {
        var face = new UiNode("face", node).Stretch();
        var glow = face.Place("glow", 0, 10, 330, 330);
        glow.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFF0A8") });
        new UiNode("card", face).Stretch(6).Add(new Image(Art.Find(isGolden ? "seasons/present-gold" : "seasons/present")));
        var goods = new UiNode("goods", face).Stretch();
        var picture = goods.Place("icon", 0, 34, 156, 156);
        var entry = new SeasonpassEntry
        {
            glow = glow,
            goods = goods.Add<GroupAlpha>(),
            icon = picture.Add(new Image { KeepsAspect = true }),
            tweener = picture.Add(new ObjectPunchScale { AutoStart = false, StartFade = 1, StartScale = Vector2.One, PunchScale = new(0.14f), PunchSeconds = 0.6f, Vibrato = 5 }),
            amountText = goods.Place("amount", 0, -82, 250, 56).Add(
                new Label { Style = new() { Size = 44, Color = Looks.OnCream }, SmallestSize = 26, Wraps = false }),
            checkmark = AddSign(face, "check", "green", 0, 30, 110),
            padlock = AddSign(face, "lock", "coral", 104, 88, 66),
            collectSign = AddSign(face, "exclamation", "coral", 104, 88, 66),
        };
        var button = node.Add(new Button { Face = face, PressDepth = 6, Colors = new() { Pressed = Color.FromHex("#EFE6DA"), Disabled = Color.White } });
        button.Clicked += entry.OnClick;
        PLButton.AddTo(button, opensPopup: true);
        // Added last, when all the fields above are filled, so the node never holds a half-built
        // entry.
        return node.Add(entry);
    }

    private void Show(bool isCollected)
    {
        // The glow and the exclamation mark go together: both say that there is something to
        // collect.
        glow.Active = collectSign.Active = CanBeCollected;
        checkmark.Active = isCollected;
        // Depends on the track alone, so a present on a track not yet bought keeps its padlock
        // whatever its rank.
        padlock.Active = !isTrackPurchased;
        goods.Alpha = isCollected ? 0.4f : 1;
    }

    private static UiNode AddSign(UiNode face, string sign, string color, float x, float y, float size)
    {
        var node = face.Place(sign, x, y, size, size);
        node.Add(new Image(Art.Find($"interface/badges/{color}")));
        // The margin grows with the badge: about 13 for the check mark's 110, about 8 for the 66
        // of the others.
        Icon.AddTo(node, sign, inset: size * 0.12f);
        return node;
    }
}
