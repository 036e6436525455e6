/*
 * Builds a header from two faces laid over each other, one for the selected shelf and one for the
 * rest, and shows one at a time. Setup gives both the same icon and stores the index that a click
 * reports. A click only raises EventClick; the look changes when SetActive is called, which swaps
 * the faces and slides the width.
 */
namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>Leads to a shelf. The selected one is wide and has its name on it.</summary>
public sealed class PremiumShopTabHeader : Component, ITabHeader
{
    private const float Height = 112;
    private const float ActiveWidth = 3;
    private const float PassiveWidth = 1;

    private Button active = null!;
    private Button passive = null!;
    private Image[] icons = null!;
    private Tween activationTween;

    public event Action<int>? EventClick;

    public int Index { get; private set; }

    public static PremiumShopTabHeader Build(Node row, string name)
    {
        var node = new UiNode(name, row) { Size = new(200, Height) };
        // With no minimum or preferred width, the row is shared out by flexible width alone: of
        // three headers with one selected, that one gets 3 of 5 parts.
        node.Add(new LayoutElement { MinimumWidth = 0, PreferredWidth = 0 });
        var looks = new Looks(Runtime.Platform.Assets);
        var active = AddFace(node, looks.Button(ButtonColor.Honey), text: "");
        var passive = AddFace(node, looks.Button(ButtonColor.Teal), text: null);
        ((UiNode)active.Caption!.Node).Stretch(100, 0, 24, 0);
        var header = new PremiumShopTabHeader
        {
            active = active,
            passive = passive,
            icons = [AddIcon(active.Face!, 0, 58), AddIcon(passive.Face!, 0.5f, 0)],
        };
        // Only the passive face is wired, so a tap on the selected header raises no event.
        passive.Clicked += header.OnButtonClick;
        // The node is handed over because the header is added to it only in the next line.
        header.OnSpawn(node);
        return node.Add(header);
    }

    public void Setup(int index, string header, Sprite? icon)
    {
        Index = index;
        active.Caption!.Text = header;
        foreach (var image in icons)
        {
            image.Sprite = icon;
        }
    }

    public void SetActive(bool isActive)
    {
        active.Node.Active = isActive;
        passive.Node.Active = !isActive;
        // A slide still under way is stopped first, or two would pull at the same width.
        activationTween.Kill();
        activationTween = Node.Get<LayoutElement>()!.FlexibleWidthTo(isActive ? ActiveWidth : PassiveWidth, 0.2f);
    }

    public void OnButtonClick() => EventClick?.Invoke(Index);

    private void OnSpawn(Node node) => node.Get<LayoutElement>()!.FlexibleWidth = PassiveWidth;

    private static Button AddFace(Node header, ButtonLook look, string? text)
    {
        var button = look.Build(header, text == null ? "passive" : "active", new(200, Height), text);
        ((UiNode)button.Node).Stretch();
        PLButton.AddTo(button);
        return button;
    }

    private static Image AddIcon(Node face, float anchor, float position)
    {
        var node = new UiNode("icon", face) { Size = new(80) };
        node.AnchorTo(anchor, 0.5f).AnchoredPosition = new(position, 0);
        return node.Add(new Image { KeepsAspect = true });
    }
}
