/*
 * Builds the nodes of a package's card and keeps those that Setup fills later. Build picks one of
 * two arrangements by size, and both go through BuildAmount, BuildButton and BuildEdgeBadge, so
 * the rest of the class finds the same fields set either way. The bonus badge is added afterwards
 * for all sizes. Labels sit directly inside the node that is shown or hidden with them, because
 * the other half of the class reaches that node through the label's parent.
 */
namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>Large packages have their picture beside what is said about them, others above it.</summary>
public sealed partial class PremiumShopItem
{
    /// <summary>
    /// Goods are the things in a package without a currency; extras come beside one and are drawn
    /// smaller.
    /// </summary>
    private const float GoodsSize = 66;
    private const float ExtrasSize = 48;

    private GoodsPicture picture = null!;
    private UiNode extraItemsParent = null!;
    private UiNode goodsParent = null!;
    private Label currencyAmount = null!;
    private Image currencyIcon = null!;
    private PriceButton buyButton = null!;
    private Label specialBadge = null!;
    private Label bonusBadge = null!;

    /// <summary>What it needs at least.</summary>
    public static float HeightOf(ItemDisplaySize size) => size switch
    {
        ItemDisplaySize.Big => 360,
        ItemDisplaySize.Medium => 346,
        _ => 302,
    };

    /// <summary>
    /// The card carries no goods yet; one of the Setup methods must follow.
    /// </summary>
    public static PremiumShopItem Build(Node shelf, ItemDisplaySize size)
    {
        var card = new UiNode(size.ToString(), shelf) { Size = new(280, HeightOf(size)) };
        // The sprite's name comes from the enum member, as in "card-big", so renaming a member
        // changes which file is looked up.
        card.Add(new Image(Art.Find("interface/shop/card-" + size.ToString().ToLowerInvariant())));
        // Size is set here because BuildColumn and BuildBonusBadge read it.
        var item = new PremiumShopItem { Size = size };
        if (size == ItemDisplaySize.Big)
        {
            item.BuildSideBySide(card);
        }
        else
        {
            item.BuildColumn(card);
        }

        item.BuildBonusBadge(card);
        return card.Add(item);
    }

    private void BuildSideBySide(UiNode card)
    {
        // The picture ends at 0.52 of the card's width, where the column below begins; change both
        // anchors together.
        var place = new UiNode("picture", card) { AnchorMin = Vector2.Zero, AnchorMax = new(0.52f, 1) };
        (place.OffsetMin, place.OffsetMax) = (new(16, 18), new(0, -6));
        picture = GoodsPicture.Build(place);
        var column = new UiNode("goods", card) { AnchorMin = new(0.52f, 0), AnchorMax = Vector2.One };
        (column.OffsetMin, column.OffsetMax) = (new(4, 32), new(-24, -38));
        column.Add(new VerticalGroup { Spacing = 4, Alignment = new(0.5f) });
        BuildAmount(column, 76);
        extraItemsParent = new UiNode("extras", column);
        extraItemsParent.Add(new VerticalGroup { Alignment = new(0.5f) });
        BuildButton(column, new(330, 98));
        BuildEdgeBadge(card, 0.76f, new(-10, -4), new(250, 50));
    }

    /// <summary>What comes with it stands beside the picture.</summary>
    private void BuildColumn(UiNode card)
    {
        var isSmall = Size == ItemDisplaySize.Small;
        var column = new UiNode("goods", card).Stretch(18, 24, 18, 12);
        column.Add(new VerticalGroup { Spacing = -2, Alignment = new(0.5f) });
        var row = BuildRow(column, "picture", 0);
        // The picture alone asks for flexible width, so it takes what the extras leave over, and
        // the row's flexible height gives it the spare height of the card.
        row.Get<HorizontalGroup>()!.FillAcross = true;
        row.Add(new LayoutElement { MinimumHeight = 60, PreferredHeight = 60, FlexibleHeight = 1, FlexibleWidth = 1 });
        var place = new UiNode("picture", row) { Size = new(60) };
        place.Add(new LayoutElement { FlexibleWidth = 1 });
        picture = GoodsPicture.Build(place);
        extraItemsParent = new UiNode("extras", row);
        extraItemsParent.Add(new VerticalGroup { Margins = new(0, 0, 8, 0), Spacing = -2, Alignment = new(0, 0.5f) });
        BuildAmount(column, isSmall ? 54 : 60);
        BuildButton(column, isSmall ? new(220, 90) : new(240, 98));
        BuildEdgeBadge(card, 0.68f, new(0, -2), new(200, 48));
    }

    /// <summary>It lies across the upper edge.</summary>
    private void BuildEdgeBadge(UiNode card, float side, Vector2 offset, Vector2 size)
    {
        // A point without size, on which the badge is hung: side says how far along the upper edge
        // it lies, from 0 at the left to 1 at the right.
        var place = new UiNode("badge", card) { Size = Vector2.Zero };
        place.AnchorTo(side, 1).AnchoredPosition = offset;
        BuildSpecialBadge(place, size);
    }

    /// <summary>
    /// Makes two rows, one for the currency and one for things. The second starts hidden, and
    /// ShowExtras turns it on where several things come without a currency.
    /// </summary>
    private void BuildAmount(UiNode column, float height)
    {
        var amount = BuildRow(column, "amount", 6);
        currencyIcon = new UiNode("icon", amount) { Size = new(height) }.Add(new Image { KeepsAspect = true });
        // ShowCurrency and ShowExtras switch the whole row by this label's parent, so no other
        // node may come between them.
        currencyAmount = new UiNode("text", amount).Add(new Label
        {
            Style = new() { Size = height, BottomColor = Color.FromHex("#FFF0C8"), Outline = Looks.OnCream, LineHeight = 1.1f },
            Wraps = false,
        });
        goodsParent = BuildRow(column, "things", 10);
        goodsParent.Active = false;
    }

    private static UiNode BuildRow(UiNode column, string name, float spacing)
    {
        var row = new UiNode(name, column);
        row.Add(new HorizontalGroup { Spacing = spacing, Alignment = new(0.5f) });
        return row;
    }

    private void BuildButton(UiNode column, Vector2 size)
    {
        // Buy reads the package's name when the button is pressed, so the button can be built
        // before Setup has set it.
        buyButton = new PriceButton(new(column), ButtonColor.Green, Buy, size, isMainChoice: false);
        // Lets the column squeeze the button to half its width, from 330 to 165 on a big card.
        buyButton.Node.Add(new LayoutElement { MinimumWidth = size.X / 2 });
    }

    private void BuildSpecialBadge(UiNode parent, Vector2 size)
    {
        var badge = new UiNode("badge", parent) { Size = size };
        badge.Add(new Image(Art.Find("interface/labels/coral")));
        specialBadge = AddText(badge, size.Y * 0.6f);
    }

    private void BuildBonusBadge(UiNode card)
    {
        var isBig = Size == ItemDisplaySize.Big;
        var seal = new UiNode("bonus", card) { Size = new(isBig ? 124 : 92), LocalRotation = 10 };
        seal.AnchorTo(0, 1).AnchoredPosition = isBig ? new(62, -56) : new(38, -38);
        seal.Add(new Image(Art.Find("interface/shop/seal")));
        bonusBadge = AddText(seal, isBig ? 36 : 27);
    }

    /// <summary>
    /// The text may shrink to half its size before it no longer fits: a badge 50 high starts at 30
    /// and goes down to 15.
    /// </summary>
    private static Label AddText(UiNode badge, float size) => new UiNode("text", badge).Stretch(10, 4, 10, 4).Add(new Label
    {
        Style = new() { Size = size, Outline = Looks.OutlineOf(ButtonColor.Coral) },
        SmallestSize = size / 2,
        Wraps = false,
    });
}
