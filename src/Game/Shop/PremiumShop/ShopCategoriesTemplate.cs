namespace Pelorin.PelorinConfig;

/// <summary>A shelf of the shop.</summary>
public sealed class ShopCategoriesTemplate : ConfigItem
{
    public string Icon { get; set; } = "";

    public ShopItemData[] Items { get; set; } = [];
}
