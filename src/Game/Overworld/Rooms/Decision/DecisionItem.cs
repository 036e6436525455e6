/*
 * Builds one button for a look, with its preview, sun rays, sparks and perhaps a price, and
 * switches it between its standard and chosen appearance. Build puts the parts together and hands
 * a tap on to the caller with the look's id; it changes no selection itself. The popup answers by
 * calling ToggleSelected on its items with the one chosen id, which each item compares with its
 * own VariantId.
 */
namespace Pelorin.UI.Popups;

/// <summary>One of the looks that can be chosen.</summary>
internal sealed class DecisionItem : Component
{
    private const float Width = 236;
    private const float RaysSize = 260;
    private const float SelectedScale = 1.12f;

    public required ButtonLook Standard { get; init; }

    public required ButtonLook Chosen { get; init; }

    public required Button Button { get; init; }

    public required int VariantId { get; init; }

    public required Node Rays { get; init; }

    public required ParticleSystem Sparks { get; init; }

    public static DecisionItem Build(
        PopupSection row, PLAsset thing, int id, (CurrencyType Currency, int? Amount)? price, Action<int> selected)
    {
        var look = row.Looks.SquareButton(ButtonColor.Mint);
        var button = look.Build(row.Card, $"look {id}", new(Width));
        var rays = SunRays.Build(button.Face!, RaysSize);

        // Their own yellow would be lost on honey.
        rays.Get<Image>()!.Color = Color.FromHex("#FFFBE0");

        // Added to the face after the rays, so that it lies over them. The sprite comes through a
        // callback and may arrive after the button is built.
        var picture = new UiNode("picture", button.Face).Stretch(2).Add(new Image { KeepsAspect = true });
        ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(sprite => picture.Sprite = sprite, PreviewOf(thing, id));
        button.Clicked += () => selected(id);
        PLButton.AddTo(button);
        // Matches only if there is a price sign at all. A sign whose amount is null still gets its
        // currency icon.
        if (price is var (currency, amount))
        {
            AddPrice(button.Node, currency, amount);
        }

        return button.Node.Add(new DecisionItem
        {
            Standard = look,
            Chosen = row.Looks.SquareButton(ButtonColor.Honey),
            Button = button,
            VariantId = id,
            Rays = rays,
            Sparks = Sparkles.Build(new UiNode("sparks", button.Node), 18),
        });
    }

    public void ToggleSelected(int selectedId)
    {
        var isSelected = selectedId == VariantId;
        var look = isSelected ? Chosen : Standard;
        Node.Get<Image>()!.Sprite = look.Sprite;
        Button.Sprites = look.Sprites;
        Rays.Active = isSelected;
        if (isSelected)
        {
            Sparks.Play();
        }

        // Another tap can come within the 0.25 seconds; a tween left running would pull the same
        // scale towards a different size.
        Runtime.Tweens.KillAll(Node);
        Node.ScaleTo(isSelected ? SelectedScale : 1, 0.25f).SetEase(Ease.OutBack);
    }

    /// <summary>
    /// Names one sprite in the atlas of the thing's environment. With a CustomPreview of "bed", id
    /// 2 gives "bed2"; if that text is empty, the id is looked up in Variations, which must have an
    /// entry for it.
    /// </summary>
    private static string PreviewOf(PLAsset thing, int id) =>
        $"Assets/Art/Environments/{thing.Environment}SpriteAtlas.spriteatlas[{(thing.CustomPreview.Length > 0 ? $"{thing.CustomPreview}{id}" : thing.Variations[id])}]";

    /// <summary>Without an amount for a look that was bought: it keeps the coin or diamond.</summary>
    private static void AddPrice(Node button, CurrencyType currency, int? amount)
    {
        var pill = new UiNode("price", button) { Size = new(amount == null ? 52 : 176, 64) };
        pill.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 12);
        var icon = new UiNode("currency", pill) { Size = new(66) };
        icon.AnchorTo(0, 0.5f).AnchoredPosition = new(26, 0);
        icon.Add(new Image(ServiceManager.GetService<RewardService>().GetCurrencySpriteFromCurrencyType(currency)) { KeepsAspect = true });
        if (amount is { } price)
        {
            pill.Add(new Image(Art.Find("interface/panels/pill")));
            // Insets of 56 and 16 leave 104 of the pill's 176 for the number, which may shrink
            // from 38 to 24 but does not wrap.
            new UiNode("amount", pill).Stretch(56, 0, 16, 0).Add(
                new Label { Text = TextConversion.CreateStringWithThousandSeparator(price), Style = new() { Size = 38, Color = Looks.OnCream }, SmallestSize = 24, Wraps = false });
        }
    }
}
